import {io, type Socket} from 'socket.io-client'

import {buildConfig} from '@/platform/buildConfig/buildConfig'

import type {AuthToken} from '../authorization/actions'
import {selectAuthorizationToken} from '../authorization/selectors'
import {selectAddresses} from '../runtimeConfig/selectors'
import {getStore} from '../store'
import {returned, setConnected} from './actions'

/** How long the socket stays away when the service has refused or ended the connection. */
const RETURN_DELAY = 2_000

let socket: Socket | undefined

/** The application's one connection for live messages. It follows the store: it is there while somebody
 * is signed in, and leads to the service that is in use. */
export function getSocket(): Socket {
  socket ??= createSocket()
  return socket
}

function createSocket(): Socket {
  const {dispatch, getState, subscribe} = getStore()
  let address = selectAddresses(getState()).API_URL
  let token = selectAuthorizationToken(getState())
  let staysAway = false
  let hasMissedMessages = false

  const created = io(address, {
    transports: ['websocket'],
    autoConnect: false,
    query: handshake(token),
  })

  const follow = () => {
    const state = getState()
    const {API_URL} = selectAddresses(state)
    const nextToken = selectAuthorizationToken(state)
    if (nextToken !== token) {
      // An open connection stays as it is: a renewed token holds from the next one on.
      token = nextToken
      created.io.opts.query = handshake(token)
    }
    if (API_URL !== address) {
      address = API_URL
      Object.assign(created.io, {uri: address})
      created.disconnect().connect()
    } else if (!token && created.active) {
      created.disconnect()
    } else if (token && !created.active && !staysAway) {
      created.connect()
    }
  }

  // From a lost connection the socket returns by itself, but not from one that was taken from it.
  const returnLater = () => {
    staysAway = true
    setTimeout(() => {
      staysAway = false
      follow()
    }, RETURN_DELAY)
  }

  created.on('connect', () => {
    dispatch(setConnected(true))
    if (hasMissedMessages) dispatch(returned())
    hasMissedMessages = false
  })
  created.on('disconnect', reason => {
    // Whoever signs in next has missed nothing.
    hasMissedMessages = reason !== 'io client disconnect'
    if (reason === 'io server disconnect') returnLater()
    dispatch(setConnected(false))
  })
  created.on('connect_error', () => {
    hasMissedMessages = true
    if (!created.active) returnLater()
  })
  subscribe(follow)
  follow()
  return created
}

const handshake = (token: AuthToken | null): Record<string, string> => ({
  appid: buildConfig.APP_ID,
  ...(token && {Authorization: token}),
})
