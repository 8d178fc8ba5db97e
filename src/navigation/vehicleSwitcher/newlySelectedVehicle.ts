import {selectOnMap} from '@/state/selectOnMap'
import {getStore} from '@/state/store'

export interface NewlySelectedVehicle {
  vehicleId: string | undefined
  /** Its place in the order of vehicles. */
  index: number | undefined
}

type Transition = (vehicle: NewlySelectedVehicle) => void

interface SheetTransitions {
  transitionBottomSheetToSamePointForNewlySelectedVehicle: Transition
  resetBottomSheetsToVehicleForNewlySelectedVehicle: Transition
}

/** Without a live map there are no sheets to move: it starts with the vehicle when it is shown. */
const selectAlone: Transition = ({vehicleId}) => {
  if (vehicleId !== undefined) selectOnMap(getStore(), {vehicleId})
}

let transitions: SheetTransitions | null = null

/** Connects the sheets of the live map, until the returned function is called. */
export function publishSheetTransitions(published: SheetTransitions): () => void {
  transitions = published
  return () => {
    if (transitions === published) transitions = null
  }
}

/** Selects another vehicle on the live map, and keeps the sheet open that is there. */
export const transitionBottomSheetToSamePointForNewlySelectedVehicle: Transition = vehicle =>
  (transitions?.transitionBottomSheetToSamePointForNewlySelectedVehicle ?? selectAlone)(vehicle)

/** Selects another vehicle on the live map, and closes all sheets over the vehicle cards. */
export const resetBottomSheetsToVehicleForNewlySelectedVehicle: Transition = vehicle =>
  (transitions?.resetBottomSheetsToVehicleForNewlySelectedVehicle ?? selectAlone)(vehicle)
