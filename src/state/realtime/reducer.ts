/*
 * Keeps whether the live connection is open, as setConnected last told; until the first report it
 * counts as closed.
 */
import {on} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setConnected} from './actions'

interface RealtimeUpdatesState {
  socket: {connected: boolean}
}

export const realtimeUpdatesReducer: SliceReducer<RealtimeUpdatesState> = createSlice({
  initialState: {socket: {connected: false}},
  cases: [on(setConnected, (_, connected) => ({socket: {connected}}))],
})
