import {once} from 'es-toolkit'
import {io} from 'socket.io-client'

import {buildConfig} from '../buildConfig/buildConfig'
import {deviceInformation} from '../device/deviceInformation'
import {takeFromAddress} from '../device/launchAddress'
import type {Push, PushMessage} from './push.types'

// Pages have no push service here. The simulated service stands in for it: it sends what a phone
// would receive on a topic of its own socket, named after the token that the phone registered.
const token = `browser-${deviceInformation.uniqueId}`
const topic = `push.${token}`

const received = new Set<(message: PushMessage) => void>()
const opened = new Set<(message: PushMessage) => void>()

const connect = once(() => {
  const socket = io(buildConfig.API_URL, {
    transports: ['websocket'],
    forceNew: true,
    query: {appid: buildConfig.APP_ID},
  })
  socket.on(topic, (text: string) => {
    const {isOpened, ...message}: PushMessage & {isOpened?: boolean} = JSON.parse(text)
    for (const listener of isOpened ? opened : received) listener(message)
  })
  return new Promise<void>(resolve => {
    socket.on('connect', () => {
      socket.emit('subscribe', {exchange: 'push', topic})
      resolve()
    })
  })
})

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
    // Whoever has the token may send at once.
    await connect()
    return token
  },
  onTokenRefresh: () => () => {},
  onMessage(listener) {
    // A phone goes on receiving what is sent to the token of an earlier start, whether or not it is read again.
    void connect()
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
  async showCount(count) {
    const name = document.title.replace(/^\(\d+\) /, '')
    document.title = count > 0 ? `(${count}) ${name}` : name
  },
}
