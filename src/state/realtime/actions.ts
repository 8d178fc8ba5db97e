import {createPlainAction} from '../requests/actions'

export const SET_CONNECTED = 'realtimeUpdates/SET_CONNECTED'
export const setConnected = createPlainAction<boolean>(SET_CONNECTED)
