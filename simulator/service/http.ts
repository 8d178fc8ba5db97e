import type {IncomingMessage, ServerResponse} from 'node:http'

import type {Addressing} from './ownAddress'
import type {Reply} from './router'
import {ServiceError} from './ServiceError'

const LARGEST_BODY = 25 * 1024 * 1024

const METHODS = 'GET, HEAD, POST, PUT, PATCH, DELETE'

/** What a browser needs when the application comes from another address. */
export const CROSS_ORIGIN_HEADERS = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': METHODS,
  'access-control-allow-headers':
    'accept, content-type, appid, asset-version, authorization, token-version, createUser',
  'access-control-expose-headers': 'authorization, date',
  'access-control-max-age': '600',
}

export async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = []
  let size = 0
  for await (const chunk of request) {
    const part = Buffer.from(chunk)
    size += part.length
    if (size > LARGEST_BODY) throw new ServiceError(413, {message: 'The body is too large'})
    chunks.push(part)
  }
  if (size === 0) return undefined
  try {
    return JSON.parse(Buffer.concat(chunks).toString())
  } catch {
    throw new ServiceError(400, {message: 'The body is no JSON'})
  }
}

/** Text and bytes go out as they are when the endpoint named their type; all else is JSON. */
export function writeReply(response: ServerResponse, reply: Reply, addressed: Addressing) {
  const isReady = 'content-type' in reply.headers
  const {body} = reply
  const content =
    isReady && Buffer.isBuffer(body)
      ? body
      : addressed(isReady && typeof body === 'string' ? body : JSON.stringify(body), response.req)
  response.writeHead(reply.status, {
    'content-type': 'application/json; charset=utf-8',
    'cache-control': 'no-store',
    'content-length': Buffer.byteLength(content),
    ...reply.headers,
  })
  response.end(response.req.method === 'HEAD' ? undefined : content)
}
