/*
 * Keeps one vehicle id, null until the action of this folder brings another. The `sets` case ties
 * that action to the `data` field.
 */
import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setLastSelectedMultiVehicleSwitcherFlatlistVehicleId} from './actions'

interface LastSelectedMultiVehicleSwitcherFlatlistVehicleIdState {
  data: string | null
}

export const lastSelectedMultiVehicleSwitcherFlatlistVehicleIdReducer: SliceReducer<LastSelectedMultiVehicleSwitcherFlatlistVehicleIdState> =
  createSlice({
    initialState: {data: null},
    cases: [sets(setLastSelectedMultiVehicleSwitcherFlatlistVehicleId, 'data')],
  })
