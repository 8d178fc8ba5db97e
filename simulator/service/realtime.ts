import type {Server as HttpServer} from 'node:http'
import {Server, type Socket} from 'socket.io'

import type {createOtherForms} from './otherForms'
import type {Addressing} from './ownAddress'

type FromClient = {
  subscribe: (request: unknown) => void
  unsubscribe: (topic: unknown) => void
}
type FromServer = Record<string, (json: string) => void>

export type Realtime = ReturnType<typeof createRealtime>

/**
 * The socket of the live changes. It asks for no valid token: the application connects before
 * sign-in and keeps a connection, with the token it began with, over a change of user.
 */
export function createRealtime(
  server: HttpServer,
  addressed: Addressing,
  otherForms: ReturnType<typeof createOtherForms>,
) {
  let isRefusing = false
  const io = new Server<FromClient, FromServer>(server, {
    transports: ['websocket'],
    serveClient: false,
    allowRequest: (_request, decide) => decide(null, !isRefusing),
  })

  io.on('connection', (socket: Socket<FromClient, FromServer>) => {
    socket.on('subscribe', request => {
      const topic =
        typeof request === 'object' && request !== null && 'topic' in request ? request.topic : null
      if (typeof topic === 'string') void socket.join(room(topic))
    })
    socket.on('unsubscribe', topic => {
      if (typeof topic === 'string') void socket.leave(room(topic))
    })
  })

  /** Socket.IO keeps a room for each connection too; a topic must never name one of those. */
  const room = (topic: string) => `topic ${topic}`

  const sendText = (topic: string, text: string) => {
    for (const id of io.sockets.adapter.rooms.get(room(topic)) ?? []) {
      const socket = io.sockets.sockets.get(id)
      socket?.emit(topic, addressed(text, socket.request))
    }
  }
  const send = (topic: string, action: string, value?: unknown) =>
    sendText(topic, JSON.stringify({action, value}))

  return {
    sendText,
    toVehicle: (vehicleId: string, action: 'update' | 'patch', value: object) =>
      send(
        `vehicles.${vehicleId}.updated`,
        action,
        action === 'update' ? otherForms.applyToUpdate(value) : value,
      ),
    toUser: (userId: string, action: string, value?: unknown) =>
      send(`users.${userId}.updated`, action, value),
    toWeather: (weatherAlertId: string) => send(`weather.${weatherAlertId}.updated`, 'refetch'),
    refuse(refusing: boolean) {
      isRefusing = refusing
    },
    drop: () => io.disconnectSockets(true),
    subscribers: (topic: string) => io.sockets.adapter.rooms.get(room(topic))?.size ?? 0,
    close: () => io.close(),
  }
}
