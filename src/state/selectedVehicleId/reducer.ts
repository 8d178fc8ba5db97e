import {LOGGED_OUT} from '../authentication/actions'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {SET} from './actions'

interface SelectedVehicleIdState {
  data: string | null
}

export const selectedVehicleIdReducer: SliceReducer<SelectedVehicleIdState> = createSlice({
  initialState: {data: null},
  sets: {[SET]: 'data'},
  resetOn: LOGGED_OUT,
})
