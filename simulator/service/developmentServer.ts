import {request as ask, type IncomingMessage, type Server, type ServerResponse} from 'node:http'
import type {Duplex} from 'node:stream'

/** Forwards calls that the service does not know to the server that bundles the sources while they are edited.
 * The browser thus has one address for both, as with a build. */
export function createForwarding(server: Server, developmentPort: number) {
  const forward = (request: IncomingMessage) =>
    ask({
      port: developmentPort,
      path: request.url,
      method: request.method,
      headers: {...request.headers, host: `localhost:${developmentPort}`},
    })

  server.on('upgrade', (request: IncomingMessage, socket: Duplex) => {
    if (request.url?.startsWith('/socket.io')) return
    const there = forward(request)
    there.on('upgrade', (answer, otherSocket) => {
      const headers = Object.entries(answer.headers).map(([name, value]) => `${name}: ${value}`)
      socket.write(['HTTP/1.1 101 Switching Protocols', ...headers, '', ''].join('\r\n'))
      otherSocket.pipe(socket).pipe(otherSocket)
      for (const [end, other] of [
        [socket, otherSocket],
        [otherSocket, socket],
      ] as const) {
        end.on('error', () => other.destroy())
      }
    })
    there.on('error', () => socket.destroy())
    there.end()
  })

  return (_path: string, request: IncomingMessage, response: ServerResponse) =>
    new Promise<boolean>((resolve, reject) => {
      const there = forward(request)
      there.on('response', answer => {
        response.writeHead(answer.statusCode ?? 502, answer.headers)
        answer.pipe(response)
        resolve(true)
      })
      there.on('error', reject)
      request.pipe(there)
    })
}
