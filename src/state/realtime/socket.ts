import {io, type Socket} from 'socket.io-client'

import {buildConfig} from '@/platform/buildConfig/buildConfig'

import type {AuthToken} from '../authorization/actions'
import {selectAuthorizationToken} from '../authorization/selectors'
import {selectAddresses} from '../runtimeConfig/selectors'
import {getStore} from '../store'
import {returned, setConnected} from './actions'

/** In milliseconds: how long to wait before connecting again after the service has refused or closed the
 * connection. */
const RETURN_DELAY = 2_000

let socket: Socket | undefined

/** The connection for live messages. It is open while somebody is signed in, and uses the address of the
 * selected servers. */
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
      // An open connection keeps its token: the new one is used from the next connection on.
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

  // The socket reconnects by itself after a network failure, but not after the service has closed the
  // connection.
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
    // After a sign-out there is nothing that the next user could have missed.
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
