import type {Vehicle} from '@/state/vehicles/vehicle'

/** What animations know of every vehicle: what seldom changes while it drives. */
export interface SwitcherVehicle {
  id: string
  hasPosition: boolean
  deviceIsProvisioning: boolean
}

/** The list before when it says the same: vehicles report all the time, and hardly ever change it. */
export function nextSwitcherVehicles(
  before: readonly SwitcherVehicle[],
  vehicles: readonly Vehicle[],
): readonly SwitcherVehicle[] {
  const isUnchanged =
    before.length === vehicles.length &&
    vehicles.every((vehicle, index) => tellsOf(before[index]!, vehicle))
  return isUnchanged ? before : vehicles.map(toSwitcherVehicle)
}

const toSwitcherVehicle = ({
  id,
  coordinate,
  deviceIsProvisioning = false,
}: Vehicle): SwitcherVehicle => ({id, hasPosition: coordinate !== undefined, deviceIsProvisioning})

const tellsOf = (known: SwitcherVehicle, vehicle: Vehicle) =>
  known.id === vehicle.id &&
  known.hasPosition === (vehicle.coordinate !== undefined) &&
  known.deviceIsProvisioning === (vehicle.deviceIsProvisioning ?? false)
