import {once} from 'es-toolkit'
import {useEffect} from 'react'
import type {Socket} from 'socket.io-client'

import {getSocket} from './socket'

export interface RealtimeSubscription {
  exchange: string
  /** Also the name of the events that carry the topic's messages. */
  topic: string
}

/** Receives a message as it was sent: JSON text of an action and its value. */
export type MessageHandler = (message: string) => void

/** The topics in use. All listeners of a topic share one subscription at the service. */
const topics = new Map<string, {exchange: string; listeners: number}>()

/** Listens to a topic, or to none. Pass a stable handler: a new one at each render subscribes again each time. */
export function useRealtimeUpdates(
  subscription: RealtimeSubscription | null | undefined,
  handler: MessageHandler | null | undefined,
) {
  const {exchange, topic} = subscription ?? {}
  useEffect(
    () => (exchange && topic && handler ? listen({exchange, topic}, handler) : undefined),
    [exchange, topic, handler],
  )
}

function listen({exchange, topic}: RealtimeSubscription, handler: MessageHandler) {
  const socket = getSubscribingSocket()
  const shared = topics.get(topic) ?? {exchange, listeners: 0}
  topics.set(topic, shared)
  shared.listeners += 1
  socket.on(topic, handler)
  if (shared.listeners === 1) emit(socket, 'subscribe', {exchange, topic})

  return () => {
    socket.off(topic, handler)
    shared.listeners -= 1
    if (shared.listeners > 0) return
    topics.delete(topic)
    emit(socket, 'unsubscribe', topic)
  }
}

/** The service forgets the subscriptions of a connection when it ends, so each new one subscribes again. */
const getSubscribingSocket = once(() => {
  const socket = getSocket()
  socket.on('connect', () => {
    for (const [topic, {exchange}] of topics) emit(socket, 'subscribe', {exchange, topic})
  })
  return socket
})

/** Messages without a connection are dropped. Queued for the next one, an old "unsubscribe" would arrive after
 * the new "subscribe". */
function emit(socket: Socket, event: 'subscribe' | 'unsubscribe', about: unknown) {
  if (socket.connected) socket.emit(event, about)
}
