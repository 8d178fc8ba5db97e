import {createPlainAction} from '../requests/actions'

/** What the phone kept is back in the store. */
export const REHYDRATED = 'persist/REHYDRATED'
export const rehydrated = createPlainAction(REHYDRATED)
