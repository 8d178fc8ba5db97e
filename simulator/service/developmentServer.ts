import {once} from 'node:events'
import {request as ask, createServer, type IncomingMessage, type ServerResponse} from 'node:http'
import {connect, type Socket} from 'node:net'
import type {Duplex} from 'node:stream'
import {pipeline} from 'node:stream/promises'
import {setTimeout} from 'node:timers/promises'

import {listen} from './listen'

const RETRY_AFTER = 100

/** A connection to a server on this machine, as soon as it listens: it may just be started anew. */
async function connectTo(port: number): Promise<Socket> {
  for (;;) {
    const socket = connect(port, '127.0.0.1')
    try {
      await once(socket, 'connect')
      return socket
    } catch {
      await setTimeout(RETRY_AFTER)
    }
  }
}

export const isListening = (port: number) => connectTo(port).then(socket => socket.destroy())

/** Has the server at another port of this machine answer. */
async function forward(port: number, request: IncomingMessage, response: ServerResponse) {
  const socket = await connectTo(port)
  const there = ask({
    createConnection: () => socket,
    path: request.url,
    method: request.method,
    headers: {...request.headers, connection: 'close'},
  })
  // The service may be stopped in the middle of an answer.
  there.on('error', () => response.destroy())
  response.on('close', () => there.destroy())
  request.pipe(there)
  const [answer]: IncomingMessage[] = await once(there, 'response')
  if (!answer) return
  const {connection: _, ...headers} = answer.headers
  response.writeHead(answer.statusCode ?? 502, headers)
  await pipeline(answer, response)
}

/** For what the service does not know: the bundler has the application and its files. */
export const createForwarding =
  (bundlerPort: number) =>
  async (_path: string, request: IncomingMessage, response: ServerResponse) => {
    await forward(bundlerPort, request, response)
    return true
  }

/** Joins a socket of the browser to one at another port of this machine. */
async function forwardSocket(port: number, request: IncomingMessage, socket: Duplex, head: Buffer) {
  socket.on('error', () => socket.destroy())
  const there = await connectTo(port)
  if (socket.destroyed) return there.destroy()
  there.on('error', () => there.destroy())
  there.on('close', () => socket.destroy())
  socket.on('close', () => there.destroy())
  const headers = Object.entries(request.headers).map(([name, value]) => `${name}: ${value}`)
  there.write([`GET ${request.url} HTTP/1.1`, ...headers, '', ''].join('\r\n'))
  there.write(head)
  there.pipe(socket).pipe(there)
}

/** The ports of this machine where the service listens, which answers or forwards every request, and the bundler. */
export type Behind = {servicePort: number; bundlerPort: number}

/** Holds the address of the application while it is worked on. It stays when the service behind it is started anew, and
 * so do the sockets over which open pages hear of changed sources. */
export async function startDevelopmentServer(
  {host, port}: {host: string; port: number},
  {servicePort, bundlerPort}: Behind,
) {
  const server = createServer((request, response) => {
    forward(servicePort, request, response).catch(() => response.destroy())
  })
  server.on('upgrade', (request, socket, head) => {
    const isForService = request.url?.startsWith('/socket.io')
    void forwardSocket(isForService ? servicePort : bundlerPort, request, socket, head)
  })
  return {port: await listen(server, port, host), close: () => server.close()}
}
