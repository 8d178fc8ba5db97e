import {createSlice} from '../requests/createSlice'
import {SET} from './actions'

export interface LastSelectedMultiVehicleSwitcherFlatlistVehicleIdState {
  data: string | null
}

export const lastSelectedMultiVehicleSwitcherFlatlistVehicleIdReducer =
  createSlice<LastSelectedMultiVehicleSwitcherFlatlistVehicleIdState>({
    initialState: {data: null},
    sets: {[SET]: 'data'},
  })
