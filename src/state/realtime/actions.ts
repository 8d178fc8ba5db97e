import {createPlainAction} from '../requests/actions'

export const SET_CONNECTED = 'realtimeUpdates/SET_CONNECTED'
export const setConnected = createPlainAction<boolean>(SET_CONNECTED)

export const RETURNED = 'realtimeUpdates/RETURNED'
/** The connection is back after an interruption: live messages sent meanwhile were lost. */
export const returned = createPlainAction(RETURNED)
