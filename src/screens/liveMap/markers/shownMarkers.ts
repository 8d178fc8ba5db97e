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

/** The vehicles with a marker: a full one if their card is near the current one in the strip, otherwise a plain
 * picture. */
export function shownMarkers({
  currentIndex,
  isOnlySelectedShown,
  isPastTripShown,
  selectedVehicleId,
  vehicleIds,
}: Selection) {
  const isShown = (vehicleId: string) =>
    vehicleId === selectedVehicleId ? !isPastTripShown : !isOnlySelectedShown
  const isCardNear = (_: string, index: number) => Math.abs(index - currentIndex) <= REACH
  return {
    full: vehicleIds.filter(isCardNear).filter(isShown),
    plain: vehicleIds.filter((vehicleId, index) => !isCardNear(vehicleId, index)).filter(isShown),
  }
}
