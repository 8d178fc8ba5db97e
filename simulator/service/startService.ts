import {createServer} from 'node:http'

import {addControls} from '../controls/controls'
import {createDrives} from '../driving/drives'
import {families} from '../endpoints/families'
import {seed} from '../seed/seed'
import {type Clock, systemClock} from './clock'
import {createData} from './data'
import {createForwarding} from './developmentServer'
import {createDispatch} from './dispatch'
import {createGaps} from './gaps'
import {createJournal} from './journal'
import {listen} from './listen'
import {createListener} from './listener'
import {createOtherForms} from './otherForms'
import {createAddressing} from './ownAddress'
import {createIds, createRandom} from './random'
import {createRealtime, type Realtime} from './realtime'
import {Router} from './router'
import {createRules} from './rules'
import type {Service} from './Service'
import {requireUser} from './sessions'
import {createStaticFiles} from './staticFiles'
import {createTokens} from './tokens'

type Options = {
  /** 0 takes any free port. */
  port?: number
  /** From where it can be reached: this machine, unless it is to listen at another of its addresses. */
  host?: string
  clock?: Clock
  /** An exported browser build, served at the same address. */
  staticFolder?: string
  /** Where the sources are bundled while they are worked on; in place of a build. */
  bundlerPort?: number
  /** How everybody reaches it, where requests do not tell: behind a server that speaks HTTPS for it. */
  address?: string
  /** Whether users get notifications without a control being used. */
  isLively?: boolean
}

/** The same seed gives the same data, but for the times, which follow the clock. */
const FIRST_SEED = 1

export type RunningService = {
  port: number
  /** For tests that look behind the calls. */
  service: Service
  close(): Promise<void>
}

function createService(clock: Clock, realtime: Realtime): Service {
  let lastMoment = 0
  const service: Service = {
    clock,
    realtime,
    // The same at every start, so that browsers stay signed in when the service is started anew.
    tokens: createTokens('simulated service'),
    get drives() {
      return drives
    },
    dateShift: 0,
    isLively: false,
    data: createData(),
    random: Math.random,
    createId: () => '',
    createMoment() {
      lastMoment = Math.max(clock.now(), lastMoment + 1)
      return lastMoment
    },
  }
  const drives = createDrives(service)
  return service
}

/** Puts everything back to the start; open sockets and tokens stay as they are. */
function resetService(service: Service, seedNumber: number, isLively: boolean) {
  service.drives.abandonAll()
  service.realtime.refuse(false)
  service.dateShift = 0
  service.isLively = isLively
  service.random = createRandom(seedNumber)
  service.createId = createIds(service.random)
  service.data = createData()
  seed(service)
}

export async function startService({
  port = 0,
  host = '127.0.0.1',
  clock = systemClock,
  staticFolder,
  bundlerPort,
  address,
  isLively = false,
}: Options = {}): Promise<RunningService> {
  const server = createServer((request, response) => listener(request, response))
  const serveFile = bundlerPort
    ? createForwarding(bundlerPort)
    : staticFolder
      ? createStaticFiles(staticFolder)
      : null
  const addressed = createAddressing(address)
  const otherForms = createOtherForms()
  const realtime = createRealtime(server, addressed, otherForms)
  const service = createService(clock, realtime)

  const router = new Router(call => requireUser(service, call))
  const journal = createJournal()
  const rules = createRules()
  const gaps = createGaps()
  let resetting = new AbortController()
  for (const family of families) family(router, service)
  addControls(router, service, {
    journal,
    rules,
    gaps,
    otherForms,
    reset({seed = FIRST_SEED, ...start}) {
      resetting.abort()
      resetting = new AbortController()
      journal.clear()
      rules.clear()
      gaps.set({as: 'nothing', fields: []})
      otherForms.use(false)
      resetService(service, seed, start.isLively ?? isLively)
    },
  })
  const dispatch = createDispatch(
    router,
    {journal, rules, gaps, otherForms},
    () => resetting.signal,
  )
  const listener = createListener({service, router, dispatch, addressed, serveFile})

  const openPort = await listen(server, port, host)
  resetService(service, FIRST_SEED, isLively)

  return {
    port: openPort,
    service,
    async close() {
      service.drives.abandonAll()
      const closed = realtime.close()
      // It would wait for connections that browsers keep open.
      server.closeAllConnections()
      await closed
    },
  }
}
