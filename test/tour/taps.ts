import {parseArgs} from 'node:util'
import {difference, isEqual} from 'es-toolkit'
import {type Browser, chromium, type Page} from 'playwright-core'

import {buildForBrowser} from '../../scripts/build.mjs'
import {type RunningService, startService} from '../../simulator/service/startService'
import {tapTwiceWhileBusy, untilPressesCount, useFinger} from '../browser/hands'
import {browserOptions, openPage} from '../browser/session'
import {type Control, controlsOf, type Outcome, outcomeOf} from './outcome'
import {chooseStops, type ListedStop} from './stops'
import {walk} from './walk'

/** In milliseconds. */
const BETWEEN_TAPS = 120
/** In milliseconds: until what a tap opens has begun to load. */
const TO_BEGIN = 300

const ways = ['once', 'twice', 'twice on a busy page'] as const
type Way = (typeof ways)[number]

/** `tsx test/tour/taps.ts [--area AREA] [--at-once COUNT] [NAME…]`: taps what is named, or everything. */
async function main() {
  const {values, positionals} = parseArgs({
    allowPositionals: true,
    options: {
      area: {type: 'string', multiple: true, default: []},
      'at-once': {type: 'string', default: '4'},
    },
  })
  const waiting = [...chooseStops(positionals, values.area)]
  const build = await buildForBrowser()
  const browser = await chromium.launch(browserOptions)
  const results: Result[] = []
  const work = async () => {
    const running = await startService({staticFolder: build})
    for (let stop = waiting.shift(); stop; stop = waiting.shift())
      results.push(...(await tapEverything(browser, running, stop)))
    await running.close()
  }
  await Promise.all(Array.from({length: Number(values['at-once'])}, work))
  await browser.close()
  const acting = results.filter(({differences}) => differences.length > 0).length
  console.log(`${results.length} controls, and at ${acting} two taps did something else than one.`)
  process.exitCode = acting > 0 ? 1 : 0
}

interface Result {
  control: Control
  /** What two taps did differently. */
  differences: readonly string[]
}

async function tapEverything(
  browser: Browser,
  running: RunningService,
  stop: ListedStop,
): Promise<Result[]> {
  const place = [stop.name, stop.caption].filter(Boolean).join(', ')
  const results: Result[] = []
  const visit = await visitStop(browser, running, stop)
  for (const control of visit.controls) {
    let differences: readonly string[] = []
    try {
      differences = await compareWays(control, visit.attempt)
      // What loads or moves by itself differs by chance.
      if (differences.length > 0) differences = await compareWays(control, visit.attempt)
    } catch (failure) {
      console.error(`${place}: ${control.name}: ${String(failure).split('\n')[0]}`)
    }
    for (const difference of differences) console.log(`${place}: ${control.name}, ${difference}`)
    results.push({control, differences})
  }
  await visit.end()
  return results
}

type Attempt = (control: Control, way: Way) => Promise<Outcome>

async function compareWays(control: Control, attempt: Attempt): Promise<string[]> {
  const once = await attempt(control, 'once')
  const found: string[] = []
  for (const way of ways.slice(1)) {
    const change = compare(control, once, await attempt(control, way))
    if (change) found.push(`${way}: ${change}`)
  }
  return found
}

/** Opens a stop, and again whenever an attempt has changed something. */
async function visitStop(browser: Browser, running: RunningService, stop: ListedStop) {
  const address = `http://localhost:${running.port}`
  const forgetCalls = () => fetch(`${address}/sim/journal`, {method: 'DELETE'})
  const look = () => outcomeOf(opened.page, address)

  let opened = await openStop(browser, running, stop)
  const {below} = opened
  const controls = (await controlsOf(opened.page)).filter(
    control => !below.some(earlier => isEqual(earlier, control)),
  )
  await forgetCalls()
  const untouched = await look()
  const end = () => opened.page.context().close()

  return {
    controls,
    end,
    async attempt(control: Control, way: Way): Promise<Outcome> {
      if (!isEqual(await look(), untouched)) {
        await end()
        opened = await openStop(browser, running, stop)
        await forgetCalls()
      }
      await tap(opened.page, control, way)
      await opened.page.waitForTimeout(TO_BEGIN)
      await opened.settle()
      return look()
    },
  }
}

/** In a fresh profile, with the data of the start. */
async function openStop(browser: Browser, {port, service}: RunningService, stop: ListedStop) {
  const address = `http://localhost:${port}`
  await fetch(`${address}/sim/reset`, {method: 'POST'})
  // What two visits show is compared.
  for (const vehicleId of service.data.vehicles.keys()) service.drives.pause(vehicleId)
  const {as = 'morgan'} = stop
  const person = as === 'nobody' ? undefined : as
  const page = await openPage(browser, address, {href: '/?tour=1', as: person, paintsMaps: false})
  const {begin, open, settle} = walk(page, service)
  await begin()
  // The map is there from the start.
  const below = stop.name === 'VehiclesScreen' ? [] : await controlsOf(page)
  await open(stop)
  return {page, settle, below}
}

async function tap(page: Page, control: Control, way: Way) {
  if (way === 'twice on a busy page') return tapTwiceWhileBusy(page, control)
  await untilPressesCount(page)
  const finger = await useFinger(page)
  await finger.tap(control)
  if (way === 'once') return
  await page.waitForTimeout(BETWEEN_TAPS)
  await finger.tap(control, BETWEEN_TAPS)
}

const aspectsOfToggle = ['open', 'focus', 'marked'] as const
const aspects = [...aspectsOfToggle, 'sent', 'said', 'places'] as const

/** The first aspect in which they differ: the others follow from it. */
function compare({isToggle}: Control, once: Outcome, twice: Outcome): string | undefined {
  for (const aspect of isToggle ? aspectsOfToggle : aspects) {
    const gone = difference(once[aspect], twice[aspect])
    const added = difference(twice[aspect], once[aspect])
    if (gone.length + added.length > 0) return `${aspect}: ${shorten(gone)} → ${shorten(added)}`
  }
  return undefined
}

const shorten = (lines: readonly string[]) => lines.join(' | ').slice(0, 150)

main().then(
  () => process.exit(),
  (failure: unknown) => {
    console.error(failure instanceof Error ? failure.message : failure)
    process.exit(1)
  },
)
