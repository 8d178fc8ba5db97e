import {createPlainAction} from '../requests/actions'

export const SET_CONNECTED = 'realtimeUpdates/SET_CONNECTED'
export const setConnected = createPlainAction<boolean>(SET_CONNECTED)

export const RETURNED = 'realtimeUpdates/RETURNED'
/** The connection is there after a time without one: what happened meanwhile was told to nobody. */
export const returned = createPlainAction(RETURNED)
