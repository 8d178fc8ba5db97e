import {createSlice, type SliceReducer} from '../requests/createSlice'
import {SET} from './actions'

interface LastSelectedMultiVehicleSwitcherFlatlistVehicleIdState {
  data: string | null
}

export const lastSelectedMultiVehicleSwitcherFlatlistVehicleIdReducer: SliceReducer<LastSelectedMultiVehicleSwitcherFlatlistVehicleIdState> =
  createSlice({
    initialState: {data: null},
    sets: {[SET]: 'data'},
  })
