import type {Vehicle} from './vehicle'

/** Vehicles in order, with an index by id. Live reports change one of perhaps a thousand vehicles several times
 * a second: copying such a list takes a microsecond, copying a record with as many keys two hundred. */
export interface VehicleTable {
  readonly positions: Readonly<Record<string, number>>
  readonly vehicles: readonly Vehicle[]
}

export const toVehicleTable = (vehicles: readonly Vehicle[]): VehicleTable => ({
  positions: Object.fromEntries(vehicles.map(({id}, position) => [id, position])),
  vehicles,
})

export const findVehicle = (table: VehicleTable | null, vehicleId: string): Vehicle | undefined =>
  table?.vehicles[table.positions[vehicleId] ?? -1]

/** Replaces vehicles with the same ids, and adds others at the end. */
export function putVehicles(table: VehicleTable | null, changed: readonly Vehicle[]): VehicleTable {
  const {positions, vehicles} = table ?? toVehicleTable([])
  const next = vehicles.slice()
  const added = new Map<string, Vehicle>()
  for (const vehicle of changed) {
    const position = positions[vehicle.id]
    if (position === undefined) added.set(vehicle.id, vehicle)
    else next[position] = vehicle
  }
  return added.size === 0
    ? {positions, vehicles: next}
    : toVehicleTable([...next, ...added.values()])
}

export const withoutVehicles = (
  table: VehicleTable,
  vehicleIds: readonly string[],
): VehicleTable => {
  const remaining = table.vehicles.filter(({id}) => !vehicleIds.includes(id))
  return remaining.length === table.vehicles.length ? table : toVehicleTable(remaining)
}
