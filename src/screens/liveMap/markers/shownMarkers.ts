/** The number of cards beside the current one whose markers can already become the active one. */
const REACH = 3

interface Selection {
  vehicleIds: readonly string[]
  /** The index of the current card. */
  currentIndex: number
  selectedVehicleId: string | undefined
  /** A sheet over the cards only concerns the selected vehicle. */
  isOnlySelectedShown: boolean
  /** While a past trip is shown, the vehicles' current positions are hidden. */
  isPastTripShown: boolean
}

/** The vehicles with a marker: near the current card a full one, otherwise only a picture. */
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
