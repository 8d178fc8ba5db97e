import {createServer, type IncomingMessage, type ServerResponse} from 'node:http'
import {addControls} from '../controls/controls'
import {createDrives} from '../driving/drives'
import {families} from '../endpoints/families'
import {seed} from '../seed/seed'
import {type Clock, systemClock} from './clock'
import {createData} from './data'
import {ConnectionCut, createDispatch, parseAddress} from './dispatch'
import {CROSS_ORIGIN_HEADERS, readBody, writeReply} from './http'
import {createJournal} from './journal'
import {createIds, createRandom} from './random'
import {createRealtime} from './realtime'
import {Reply, Router} from './router'
import {createRules} from './rules'
import type {Service} from './Service'
import {ServiceError} from './ServiceError'
import {issueToken, userOfToken, whoIs} from './sessions'
import {createStaticFiles} from './staticFiles'
import {createTokens} from './tokens'

export type Options = {
  /** 0 takes any free port. */
  port?: number
  /** The same seed gives the same data, but for the times, which follow the clock. */
  seed?: number
  clock?: Clock
  /** An exported browser build, served at the same address. */
  staticFolder?: string
  /** How the service is reached from outside, when not under the name of this machine. */
  address?: string
}

export type RunningService = {
  port: number
  /** For tests that look behind the calls. */
  service: Service
  close(): Promise<void>
}

export async function startService({
  port = 0,
  seed: seedNumber = 1,
  clock = systemClock,
  staticFolder,
  address,
}: Options = {}): Promise<RunningService> {
  const router = new Router(call => whoIs(service, call))
  const journal = createJournal()
  const rules = createRules()
  const dispatch = createDispatch(router, journal, rules)
  const serveFile = staticFolder ? createStaticFiles(staticFolder) : null
  let dateShift = 0

  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    const {path, query} = parseAddress(request.url ?? '/')
    const method = request.method ?? 'GET'
    response.setHeader('date', new Date(clock.now() + dateShift).toUTCString())
    for (const [name, value] of Object.entries(CROSS_ORIGIN_HEADERS))
      response.setHeader(name, value)
    if (method === 'OPTIONS') return writeReply(response, new Reply({}, 200))
    const isEndpoint = router.handles(method, path) || path === '/batch'
    if (!isEndpoint && (await serveFile?.(path, request, response))) return
    const reply = await dispatch({
      method,
      path,
      query,
      headers: request.headers,
      body: await readBody(request),
    })
    const user = userOfToken(service, request.headers.authorization)
    if (user?.session.renewSoon) response.setHeader('authorization', issueToken(service, user))
    writeReply(response, reply)
  }

  const server = createServer((request, response) => {
    answer(request, response).catch((failure: unknown) => {
      if (failure instanceof ConnectionCut || response.headersSent) return response.destroy()
      if (failure instanceof ServiceError) {
        return writeReply(response, new Reply(failure.body, failure.status))
      }
      console.error(failure)
      writeReply(response, new Reply({message: 'The service failed'}, 500))
    })
  })
  const realtime = createRealtime(server)

  const service: Service = {
    clock,
    realtime,
    tokens: createTokens(`simulated service ${seedNumber}`),
    address: '',
    data: createData(),
    random: Math.random,
    createId: () => '',
    get drives() {
      return drives
    },
  }
  const drives = createDrives(service)

  const reset = (number = seedNumber) => {
    drives.abandonAll()
    journal.clear()
    rules.clear()
    dateShift = 0
    realtime.refuse(false)
    service.random = createRandom(number)
    service.createId = createIds(service.random)
    service.data = createData()
    seed(service)
  }

  for (const family of families) family(router, service)
  addControls(router, service, {
    journal,
    rules,
    reset,
    shiftDate(milliseconds) {
      dateShift = milliseconds
    },
  })

  await new Promise<void>((listening, failed) => {
    server.once('error', failed)
    server.listen(port, listening)
  })
  const place = server.address()
  const openPort = typeof place === 'object' && place ? place.port : port
  service.address = address ?? `http://localhost:${openPort}`
  reset()

  return {
    port: openPort,
    service,
    async close() {
      drives.abandonAll()
      await realtime.close()
      server.closeAllConnections()
    },
  }
}
