interface Visitor {
  isSignedIn: boolean
  /** Null while the account's vehicles are unknown. */
  firstVehicleId: string | undefined | null
  vehicleId: string | undefined
}

/** What the user sees when he opens the vehicles screen. */
export type Entry = 'signIn' | 'noVehicles' | 'firstVehicle' | 'map'

export function decideEntry({isSignedIn, firstVehicleId, vehicleId}: Visitor): Entry {
  if (!isSignedIn) return 'signIn'
  if (firstVehicleId === null) return 'map'
  if (firstVehicleId === undefined) return 'noVehicles'
  return vehicleId ? 'map' : 'firstVehicle'
}
