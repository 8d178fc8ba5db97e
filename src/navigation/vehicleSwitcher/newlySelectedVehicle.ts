import {updateProps} from '@/state/globalNavigationProps/actions'
import {selectAppInstanceId} from '@/state/globalNavigationProps/selectors'
import {getStore} from '@/state/store'

import {DEFAULT_COMPONENT_ID} from '../rootLayout'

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
  const {dispatch, getState} = getStore()
  const appInstanceId = selectAppInstanceId(getState())
  if (vehicleId === undefined || appInstanceId === null) return
  dispatch(updateProps(appInstanceId, DEFAULT_COMPONENT_ID, {vehicleId}))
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
