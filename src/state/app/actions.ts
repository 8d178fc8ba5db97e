import {createPlainAction} from '../requests/actions'

/** The store and its tasks have been created; nothing has been restored yet. */
export const LAUNCHING = 'app/LAUNCHING'
export const launching = createPlainAction(LAUNCHING)

/** The stored state has been restored: the first screen can be chosen. */
export const LAUNCHED = 'app/LAUNCHED'
export const launched = createPlainAction(LAUNCHED)
