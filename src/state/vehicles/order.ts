import {difference, intersection} from 'es-toolkit'

/** Sorts vehicles in the user's order. Vehicles that are not in it stay at the end, and it adds none. */
export const sortVehicleIds = (vehicleIds: readonly string[], wanted: readonly string[]) => [
  ...intersection(wanted, vehicleIds),
  ...difference(vehicleIds, wanted),
]
