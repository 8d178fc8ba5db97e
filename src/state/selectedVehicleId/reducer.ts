import {LOGGED_OUT} from '../authentication/actions'
import {createSlice} from '../requests/createSlice'
import {SET} from './actions'

export interface SelectedVehicleIdState {
  data: string | null
}

export const selectedVehicleIdReducer = createSlice<SelectedVehicleIdState>({
  initialState: {data: null},
  sets: {[SET]: 'data'},
  resetOn: LOGGED_OUT,
})
