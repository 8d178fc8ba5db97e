interface Visitor {
  isSignedIn: boolean
  /** Null while the account's vehicles are not known. */
  firstVehicleId: string | undefined | null
  vehicleId: string | undefined
}

/** What a visitor of the vehicles screen sees. */
export type Entry = 'signIn' | 'noVehicles' | 'firstVehicle' | 'map'

export function decideEntry({isSignedIn, firstVehicleId, vehicleId}: Visitor): Entry {
  if (!isSignedIn) return 'signIn'
  if (firstVehicleId === null) return 'map'
  if (firstVehicleId === undefined) return 'noVehicles'
  return vehicleId ? 'map' : 'firstVehicle'
}
