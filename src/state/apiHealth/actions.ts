import {createPlainAction} from '../requests/actions'

export const PING = 'apiHealth/PING'
/** Checks whether the service can be reached. */
export const ping = createPlainAction(
  PING,
  () => ({request: {url: '/ping', method: 'head'}}),
  () => ({requestTaskStrategy: 'takeLeading' as const, isSignOfLife: true}),
)
