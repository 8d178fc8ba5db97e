import type {IncomingMessage, ServerResponse} from 'node:http'

import {ConnectionCut, type createDispatch, parseAddress} from './dispatch'
import {CROSS_ORIGIN_HEADERS, readBody, writeReply} from './http'
import type {Addressing} from './ownAddress'
import {Reply, type Router} from './router'
import type {Service} from './Service'
import {ServiceError} from './ServiceError'
import {issueToken, userOfToken} from './sessions'

type Parts = {
  service: Service
  router: Router
  dispatch: ReturnType<typeof createDispatch>
  addressed: Addressing
  /** Answers whether it had something to send. */
  serveFile:
    | ((path: string, request: IncomingMessage, response: ServerResponse) => Promise<boolean>)
    | null
}

/** Takes each request from the wire to its endpoint, or to a file of the browser build. */
export function createListener({service, router, dispatch, addressed, serveFile}: Parts) {
  const write = (response: ServerResponse, reply: Reply) => writeReply(response, reply, addressed)

  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    const {path, query} = parseAddress(request.url ?? '/')
    const method = request.method ?? 'GET'
    response.setHeader('date', new Date(service.clock.now() + service.dateShift).toUTCString())
    for (const [name, value] of Object.entries(CROSS_ORIGIN_HEADERS)) {
      response.setHeader(name, value)
    }
    if (method === 'OPTIONS') return write(response, new Reply())
    const isEndpoint = router.handles(method, path) || path === '/batch'
    if (!isEndpoint && (await serveFile?.(path, request, response))) return
    const {headers} = request
    const reply = await dispatch({method, path, query, headers, body: await readBody(request)})
    const user = userOfToken(service, headers.authorization)
    if (user?.session.renewSoon) response.setHeader('authorization', issueToken(service, user))
    write(response, reply)
  }

  return (request: IncomingMessage, response: ServerResponse) => {
    answer(request, response).catch((failure: unknown) => {
      if (failure instanceof ConnectionCut || response.headersSent) return response.destroy()
      if (failure instanceof ServiceError) {
        return write(response, new Reply(failure.body, failure.status))
      }
      console.error(failure)
      write(response, new Reply({message: 'The service failed'}, 500))
    })
  }
}
