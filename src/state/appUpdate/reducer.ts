import {on} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setUpdateAlertLastSeen} from './actions'

interface AppUpdateState {
  updateAlertLastSeen: string | null
}

export const appUpdateReducer: SliceReducer<AppUpdateState> = createSlice({
  initialState: {updateAlertLastSeen: null},
  cases: [on(setUpdateAlertLastSeen, (_, updateAlertLastSeen) => ({updateAlertLastSeen}))],
})
