import {createSlice, type SliceReducer} from '../requests/createSlice'
import {SET_UPDATE_ALERT_LAST_SEEN} from './actions'

interface AppUpdateState {
  updateAlertLastSeen: string | null
}

export const appUpdateReducer: SliceReducer<AppUpdateState> = createSlice({
  initialState: {updateAlertLastSeen: null},
  sets: {[SET_UPDATE_ALERT_LAST_SEEN]: 'updateAlertLastSeen'},
})
