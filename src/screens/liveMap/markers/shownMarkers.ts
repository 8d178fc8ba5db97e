import {partition} from 'es-toolkit'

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

export interface ShownMarker {
  vehicleId: string
  /** The vehicle's place among all: later ones lie on top. */
  index: number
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
  const isShown = ({vehicleId}: ShownMarker) =>
    vehicleId === selectedVehicleId ? !isPastTripShown : !isOnlySelectedShown
  const isCardNear = ({index}: ShownMarker) => Math.abs(index - currentIndex) <= REACH
  const shown = vehicleIds.map((vehicleId, index) => ({vehicleId, index})).filter(isShown)
  const [full, plain] = partition(shown, isCardNear)
  return {full, plain}
}
