import {createSlice, type SliceReducer} from '../requests/createSlice'
import {SET_CONNECTED} from './actions'

interface RealtimeUpdatesState {
  socket: {connected: boolean}
}

export const realtimeUpdatesReducer: SliceReducer<RealtimeUpdatesState> = createSlice({
  initialState: {socket: {connected: false}},
  cases: {[SET_CONNECTED]: (_, connected: boolean) => ({socket: {connected}})},
})
