import {createPlainAction} from '../requests/actions'

export const PING = 'apiHealth/PING'
/** Asks the service for a sign of life. */
export const ping = createPlainAction(
  PING,
  () => ({request: {url: '/ping', method: 'head'}}),
  () => ({requestTaskStrategy: 'takeLeading' as const}),
)
