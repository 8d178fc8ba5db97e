/** How many cards beside the current one already have a marker that can grow into the active one. */
const REACH = 3

interface Selection {
  vehicleIds: readonly string[]
  /** Of the current card. */
  currentIndex: number
  selectedVehicleId: string | undefined
  /** A sheet over the cards is about the selected vehicle alone. */
  isOnlySelectedShown: boolean
  /** A trip of the past is about no vehicle's present place. */
  isPastTripShown: boolean
}

/** Which vehicles have a marker: near the current card one that can come alive, else a mere picture. */
export function shownMarkers({
  currentIndex,
  isOnlySelectedShown,
  isPastTripShown,
  selectedVehicleId,
  vehicleIds,
}: Selection) {
  const isShown = (vehicleId: string) =>
    vehicleId === selectedVehicleId ? !isPastTripShown : !isOnlySelectedShown
  const isNear = (_: string, index: number) => Math.abs(index - currentIndex) <= REACH
  return {
    near: vehicleIds.filter(isNear).filter(isShown),
    far: vehicleIds.filter((vehicleId, index) => !isNear(vehicleId, index)).filter(isShown),
  }
}
