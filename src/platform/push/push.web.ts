import {io} from 'socket.io-client'

import {pageTitle} from '../browserHistory/pageTitle'
import {buildConfig} from '../buildConfig/buildConfig'
import {now} from '../clock/clock'
import {deviceInformation} from '../device/deviceInformation'
import {takeFromAddress} from '../device/launchAddress'
import type {Push, PushMessage} from './push.types'

const received = new Set<(message: PushMessage) => void>()
const opened = new Set<(message: PushMessage) => void>()

// Pages have no push service here. The simulated service stands in for it: it sends what a phone
// would receive on a topic of its own socket, named after the token that the phone registered.
function listenTo(token: string) {
  const topic = `push.${token}`
  const socket = io(buildConfig.API_URL, {
    transports: ['websocket'],
    forceNew: true,
    query: {appid: buildConfig.APP_ID},
  })
  socket.on(topic, (text: string) => {
    const {isOpened, ...message}: PushMessage & {isOpened?: boolean} = JSON.parse(text)
    for (const listener of isOpened ? opened : received) listener(message)
  })
  const isHeard = new Promise<void>(resolve => {
    socket.on('connect', () => {
      socket.emit('subscribe', {exchange: 'push', topic})
      resolve()
    })
  })
  return {token, isHeard, stop: () => socket.disconnect()}
}

const TOKEN_KEY = 'pushToken'
let delivery: ReturnType<typeof listenTo> | undefined

function deliverTo(token: string) {
  if (delivery?.token !== token) {
    delivery?.stop()
    delivery = listenTo(token)
  }
  return delivery.isHeard
}

/** `push` in the page's address holds the notification that started the application. */
let initialMessage = readInitialMessage(takeFromAddress('push'))

function readInitialMessage(text: string | null): PushMessage | null {
  try {
    return text && JSON.parse(text)
  } catch {
    return null
  }
}

const listenWith =
  (listeners: Set<(message: PushMessage) => void>): Push['onMessage'] =>
  listener => {
    listeners.add(listener)
    return () => listeners.delete(listener)
  }

export const push: Push = {
  readPermission: async () => 'authorized',
  requestPermission: async () => 'authorized',
  requestSystemPermission: async () => false,
  async readToken() {
    const token =
      localStorage.getItem(TOKEN_KEY) ?? `browser-${deviceInformation.uniqueId}-${now()}`
    localStorage.setItem(TOKEN_KEY, token)
    // The service may send as soon as it has the token.
    await deliverTo(token)
    return token
  },
  async deleteToken() {
    localStorage.removeItem(TOKEN_KEY)
    delivery?.stop()
    delivery = undefined
  },
  onTokenRefresh: () => () => {},
  onMessage(listener) {
    // A phone still receives what is sent to the token of an earlier start, even if the token is not read
    // again.
    const token = localStorage.getItem(TOKEN_KEY)
    if (token) void deliverTo(token)
    return listenWith(received)(listener)
  },
  onOpened: listenWith(opened),
  async readInitialMessage() {
    const message = initialMessage
    initialMessage = null
    return message
  },
  hasChannel: async () => true,
  createChannel: async () => {},
  clearShown: async () => {},
  async showCount(count) {
    pageTitle.setUnreadCount(count)
  },
}
