import {createPlainAction} from '../requests/actions'

/** The stored state has been restored. */
export const REHYDRATED = 'persist/REHYDRATED'
export const rehydrated = createPlainAction(REHYDRATED)
