import {createPlainAction} from '../requests/actions'

/** Asks for a sign-out. It may be sent while nobody is signed in. */
export const LOGOUT = 'authentication/LOGOUT'
export const logout = createPlainAction(LOGOUT)

/** The session has ended: every slice with account data forgets it. The payload is the token that was
 * given up, so that the phone can still be signed off from push messages. */
export const LOGGED_OUT = 'authentication/LOGGED_OUT'
export const loggedOut = createPlainAction<string | null>(LOGGED_OUT)
