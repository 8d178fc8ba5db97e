/*
 * Declares the action that carries a vehicle id, or null for none.
 */
import {createPlainAction} from '../requests/actions'

export const SET = 'lastSelectedMultiVehicleSwitcherFlatlistVehicleId/SET'
export const setLastSelectedMultiVehicleSwitcherFlatlistVehicleId = createPlainAction<
  string | null
>(SET)
