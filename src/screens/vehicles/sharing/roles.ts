import type {VehicleRole} from '@/state/vehicles/vehicle'

interface RoleChoice {
  role: VehicleRole
  label: string
  explanation: string
}

export const roles: readonly RoleChoice[] = [
  {
    role: 'admin',
    label: 'Full Access',
    explanation:
      'User has full permission to view and edit all of the data and information Quorvel is providing.',
  },
  {
    role: 'viewer',
    label: 'View Only',
    explanation:
      'User only has the ability to view the data and information Quorvel is providing. No editing capabilities.',
  },
]

/** How a person's role is told in the list. The service leaves it out for some who have full access. */
export const formatRole = (role: VehicleRole | undefined) =>
  role === 'viewer' ? 'Viewer' : 'Full Access'
