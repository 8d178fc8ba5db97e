/*
 * Defines the props that the tabs of the vehicle's page share.
 */
import type {Vehicle} from '@/state/vehicles/vehicle'

export interface TabProps {
  vehicle: Vehicle
  canEdit: boolean
}
