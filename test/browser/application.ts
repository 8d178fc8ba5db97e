import {join} from 'node:path'
import {type Browser, chromium, type LaunchOptions, type Page} from 'playwright-core'

import {type RunningService, startService} from '../../simulator/service/startService'
import {browserOptions, openPage, type Visit} from './session'
import {eventually, PATIENCE} from './waiting'

export type {Visit}

/** Set `BROWSER_BUILD` to test an export of your own while others work on theirs. */
const BUILD = process.env.BROWSER_BUILD || join(__dirname, '../../dist')

let browser: Browser
let service: RunningService

interface Surroundings {
  /** What the camera sees: a video or a JPEG picture that is there when the camera is opened. */
  cameraFile?: string
}

/** One browser and one simulated service for the tests of a file; each visit has a fresh profile. */
export function useApplication({cameraFile}: Surroundings = {}) {
  // A test waits many times, and what it waits for in vain is to be named.
  jest.setTimeout(5 * PATIENCE)
  beforeAll(async () => {
    const launching = chromium.launch(withCamera(browserOptions, cameraFile))
    service = await startService({staticFolder: BUILD})
    browser = await launching
  }, 3 * PATIENCE)
  beforeEach(async () => {
    await control('reset', {})
    // The connections of the pages before are not to pass for those of the next one.
    await control('socket', {drop: true})
  })
  afterEach(() => Promise.all(browser.contexts().map(context => context.close())))
  afterAll(async () => {
    await browser?.close()
    await service?.close()
  })
}

const withCamera = (options: LaunchOptions, file: string | undefined): LaunchOptions =>
  file
    ? {...options, args: [...options.args!, `--use-file-for-fake-video-capture=${file}`]}
    : options

export const address = (path: string) => `http://localhost:${service.port}${path}`

/** What the service holds, for tests that look behind its calls. */
export const serviceBehind = () => service.service

/** Tests that look at the picture of a map ask for it. */
export const open = (visit: Visit = {}): Promise<Page> =>
  openPage(browser, address(''), {paintsMaps: false, ...visit})

/** A control of the simulated service, as GET /sim lists them. */
export async function control(name: string, body: object): Promise<unknown> {
  const answer = await fetch(address(`/sim/${name}`), {
    method: 'POST',
    headers: {'content-type': 'application/json'},
    body: JSON.stringify(body),
  })
  if (!answer.ok) throw new Error(`/sim/${name} answered ${answer.status}: ${await answer.text()}`)
  return answer.json()
}

export interface JournalEntry {
  method: string
  path: string
  body?: unknown
  query?: Record<string, unknown>
  status?: number
}

export async function journal(): Promise<JournalEntry[]> {
  const answer = await fetch(address('/sim/journal'))
  return (await answer.json()) as JournalEntry[]
}

/** Answers when the application listens to a topic of the socket: it misses what is sent before. */
export const isHeard = (topic: string) =>
  eventually(() => expect(serviceBehind().realtime.subscribers(topic)).toBeGreaterThan(0))

/** Later than all that vehicles tell by themselves while the tests run: the application drops what is older. */
const reportsBegin = Date.now() + 3_600_000

/** Has a vehicle tell where it is, so many seconds after its first report. Its own reports have to be paused: they
 * would come in between. */
export async function report(id: string, seconds: number, lat: number) {
  const topic = `vehicles.${id}.updated`
  await isHeard(topic)
  const time = new Date(reportsBegin + seconds * 1000).toISOString()
  const location = {lastUpdated: time, value: {lat, lon: -87.65, heading: 0}}
  const text = JSON.stringify({action: 'update', value: {stats: {lastUpdated: time, location}}})
  await control('socket', {topic, text})
}
