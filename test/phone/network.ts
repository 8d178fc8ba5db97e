import {request} from 'node:http'
import {WebSocket} from 'ws'

import type {Callable, Fields} from './Engine'

type Emit = (event: string, body: unknown) => void

interface Sent {
  id: number
  method: string
  url: string
  headers: Record<string, string>
  data?: {string?: string}
}

/** The requests and sockets of the phone, which reach the simulated service for real. */
export function createNetwork(isIOS: boolean, emit: Emit) {
  const underWay = new Set<number>()
  const sockets = new Map<number, WebSocket>()
  let lastId = 0
  let isClosed = false

  function send({id, method, url, headers, data}: Sent) {
    const finish = (failure: string | null) => {
      underWay.delete(id)
      emit('didCompleteNetworkResponse', [id, failure, false])
    }
    if (isClosed) return
    underWay.add(id)
    const body = data?.string ?? ''
    // Without its length, Node.js would not count it as a part of a DELETE.
    const length = body && {'Content-Length': Buffer.byteLength(body)}
    const call = request(url, {method, headers: {...headers, ...length}}, answer => {
      const parts: Buffer[] = []
      answer.on('data', part => parts.push(part))
      answer.on('end', () => {
        emit('didReceiveNetworkResponse', [id, answer.statusCode, answer.headers, url])
        emit('didReceiveNetworkData', [id, Buffer.concat(parts).toString()])
        finish(null)
      })
    })
    call.on('error', ({message}) => finish(message))
    call.end(body)
  }

  return {
    isQuiet: () => underWay.size === 0,
    /** The application goes on, and would connect again. */
    close() {
      isClosed = true
      for (const socket of sockets.values()) socket.terminate()
    },
    modules: {
      Networking: {
        sendRequest: isIOS
          ? (query: Omit<Sent, 'id'>, returnId: Callable) => {
              returnId(++lastId)
              send({...query, id: lastId})
            }
          : (
              method: string,
              url: string,
              id: number,
              headers: [string, string][],
              data: Sent['data'],
            ) => send({id, method, url, headers: Object.fromEntries(headers), data}),
      },
      WebSocketModule: {
        connect(url: string, _protocols: unknown, _options: unknown, id: number) {
          if (isClosed) return
          const socket = new WebSocket(url)
          sockets.set(id, socket)
          socket.on('open', () => emit('websocketOpen', {id, protocol: ''}))
          socket.on('message', data =>
            emit('websocketMessage', {id, type: 'text', data: String(data)}),
          )
          socket.on('close', code => emit('websocketClosed', {id, code, reason: ''}))
          socket.on('error', ({message}) => emit('websocketFailed', {id, message}))
        },
        send: (text: string, id: number) => sockets.get(id)?.send(text),
        close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
      } satisfies Fields,
    },
  }
}
