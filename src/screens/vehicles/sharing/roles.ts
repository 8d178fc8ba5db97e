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

/** The role as shown in the list. For some users with full access, the service sends none. */
export const formatRole = (role: VehicleRole | undefined) =>
  role === 'viewer' ? 'Viewer' : 'Full Access'
