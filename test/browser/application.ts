import {join} from 'node:path'
import {type Browser, chromium, type LaunchOptions, type Locator, type Page} from 'playwright-core'

import {type RunningService, startService} from '../../simulator/service/startService'
import {browserOptions, openPage, type Visit} from './session'
import {eventually, PATIENCE} from './waiting'

export type {Visit}

/** Set `BROWSER_BUILD` to test an export of your own while others work on theirs. */
const BUILD = process.env.BROWSER_BUILD || join(__dirname, '../../dist')

/** No page is open long enough to win back the time that the engine needs to optimise its code. */
const shortLived: LaunchOptions = {
  ...browserOptions,
  args: [...browserOptions.args!, '--js-flags=--no-maglev --no-turbofan'],
}

let browser: Browser
let service: RunningService

interface Surroundings {
  /** What the camera sees: a video or a JPEG picture that is there when the camera is opened. */
  cameraFile?: string
}

/** One browser and one simulated service for the tests of a file; each visit has a fresh profile. */
export function useApplication({cameraFile}: Surroundings = {}) {
  // A test waits several times, and a failure should name what it has waited for.
  jest.setTimeout(5 * PATIENCE)
  beforeAll(async () => {
    const launching = chromium.launch(withCamera(shortLived, cameraFile))
    service = await startService({staticFolder: BUILD})
    browser = await launching
  }, 3 * PATIENCE)
  beforeEach(async () => {
    reportsBegin = Date.now() + 120_000
    await control('reset', {})
    // Connections of earlier pages must not be mistaken for those of the next one.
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

/** The data of the service, for tests that check what was stored. */
export const serviceBehind = () => service.service

/** Maps are not drawn unless a test asks for it. */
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

/** Has the service recover from all rules. Calls that they hold back go on. */
export const dropRules = () => fetch(address('/sim/rule'), {method: 'DELETE'})

/** Presses a button, and has the service recover from all its rules in the same moment. Earlier, the application
 * could fetch by itself what the button is for, and take it away. */
export async function pressAsServiceRecovers(button: Locator) {
  await button.evaluate(node =>
    node.addEventListener(
      'click',
      () => {
        const call = new XMLHttpRequest()
        // The press has to wait for it.
        call.open('DELETE', '/sim/rule', false)
        call.send()
      },
      {capture: true, once: true},
    ),
  )
  await button.click()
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

/** Resolves when the application listens to a topic of the socket: earlier messages would be lost. */
export const hasSubscriber = (topic: string) =>
  eventually(() => expect(serviceBehind().realtime.subscribers(topic)).toBeGreaterThan(0))

/** Later than the vehicle's own reports, because the application ignores older ones, but not so far ahead that it takes
 * the time for a mistake. */
let reportsBegin: number

/** Sends a position of a vehicle, some seconds after its first report. Pause the vehicle's own reports before,
 * which would come in between. */
export async function report(id: string, seconds: number, lat: number) {
  const topic = `vehicles.${id}.updated`
  await hasSubscriber(topic)
  const time = new Date(reportsBegin + seconds * 1000).toISOString()
  const location = {lastUpdated: time, value: {lat, lon: -87.65, heading: 0}}
  const text = JSON.stringify({action: 'update', value: {stats: {lastUpdated: time, location}}})
  await control('socket', {topic, text})
}
