import {createPlainAction} from '../requests/actions'

/** The store is there, with its tasks; nothing has been restored yet. */
export const LAUNCHING = 'app/LAUNCHING'
export const launching = createPlainAction(LAUNCHING)

/** What the phone keeps has been restored: the first screen can be chosen. */
export const LAUNCHED = 'app/LAUNCHED'
export const launched = createPlainAction(LAUNCHED)
