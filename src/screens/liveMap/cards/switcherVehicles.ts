import type {Vehicle} from '@/state/vehicles/vehicle'

/** The data of each vehicle that animations need, which rarely changes while it drives. */
export interface SwitcherVehicle {
  id: string
  hasPosition: boolean
  deviceIsProvisioning: boolean
}

/** Returns the previous list if nothing has changed: vehicles report continuously, but rarely change it. */
export function nextSwitcherVehicles(
  before: readonly SwitcherVehicle[],
  vehicles: readonly Vehicle[],
): readonly SwitcherVehicle[] {
  const isUnchanged =
    before.length === vehicles.length &&
    vehicles.every((vehicle, index) => isUpToDate(before[index]!, vehicle))
  return isUnchanged ? before : vehicles.map(toSwitcherVehicle)
}

const toSwitcherVehicle = ({
  id,
  coordinate,
  deviceIsProvisioning = false,
}: Vehicle): SwitcherVehicle => ({id, hasPosition: coordinate !== undefined, deviceIsProvisioning})

const isUpToDate = (known: SwitcherVehicle, vehicle: Vehicle) =>
  known.id === vehicle.id &&
  known.hasPosition === (vehicle.coordinate !== undefined) &&
  known.deviceIsProvisioning === (vehicle.deviceIsProvisioning ?? false)
