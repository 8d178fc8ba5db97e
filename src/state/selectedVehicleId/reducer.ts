import {LOGGED_OUT} from '../authentication/actions'
import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setSelectedVehicleId} from './actions'

interface SelectedVehicleIdState {
  data: string | null
}

export const selectedVehicleIdReducer: SliceReducer<SelectedVehicleIdState> = createSlice({
  initialState: {data: null},
  cases: [sets(setSelectedVehicleId, 'data')],
  resetOn: LOGGED_OUT,
})
