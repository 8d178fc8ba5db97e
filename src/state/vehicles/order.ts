import {difference, intersection} from 'es-toolkit'

/** Puts vehicles into the order of the user. Those that have come since stay at the end, and none returns
 * that has gone. */
export const sortVehicleIds = (vehicleIds: readonly string[], wanted: readonly string[]) => [
  ...intersection(wanted, vehicleIds),
  ...difference(vehicleIds, wanted),
]
