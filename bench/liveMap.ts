import {setTimeout as wait} from 'node:timers/promises'

import {PEOPLE} from '../simulator/seed/people'
import {type RunningService, startService} from '../simulator/service/startService'
import {keepSession, markWhatsNewRead, type Person} from '../test/browser/session'
import {atPart, busyAFrame, describe, measureInTurns} from './figures'
import {type Network, openBareMap, openSubject, type Subject, type Work} from './subject'
import {compareTrips} from './trip'

const COUNTS = [1, 10, 100, 1000]
const INTERVAL = 5000
const STARTS = 5
const SLOWNESS = 4
/** A phone's, with 1.6 Mbit/s. */
const SLOW_NETWORK: Network = {latency: 150, speed: 200_000}

const MARKER = 'canvas ~ div [role=button]'
const CARDS = '[role=region][aria-label=Vehicles] [role=button]'

const measurements = {
  async start(_service: RunningService, address: string) {
    console.log('\nFrom an empty browser to a screen that can be used')
    for (const slowness of [1, SLOWNESS]) {
      if (slowness > 1) console.log(`\nThe same with a processor that is ${slowness} times slower`)
      await measureStart(address, {screen: 'sign-in', parts: ['input'], slowness})
      const person = 'morgan'
      await measureStart(address, {screen: 'live map', parts: [MARKER, CARDS], slowness, person})
    }
  },
  async visit(_service: RunningService, address: string) {
    console.log('\nThe first visit, on a slow phone in a slow network')
    await measureFirstVisit(address, {screen: 'sign-in', parts: {form: 'input'}})
    const parts = {marker: MARKER, map: '[aria-busy=false] canvas.maplibregl-canvas'}
    await measureFirstVisit(address, {screen: 'live map', parts, person: 'morgan'})
  },
  async map(service: RunningService, address: string) {
    console.log(`\nThe live map while vehicles report every ${INTERVAL / 1000} seconds`)
    for (const count of COUNTS) await compare(service, address, count)
  },
  async trip(service: RunningService, address: string) {
    console.log('\nA trip of 10,000 points in six colours')
    await compareTrips(service, address)
  },
}

async function main([staticFolder, chosen]: string[]) {
  const service = await startService({staticFolder})
  for (const [name, measure] of Object.entries(measurements)) {
    if (!chosen || chosen === name) await measure(service, `http://localhost:${service.port}`)
  }
  await service.close()
}

const openApplication = (
  address: string,
  person?: Person,
  {network, slowness}: {network?: Network; slowness?: number} = {},
) =>
  openSubject(address, {
    network,
    slowness,
    async prepare(context) {
      if (!person) return
      await keepSession(context, address, person)
      await markWhatsNewRead(context)
    },
  })

interface Start extends Work {
  time: number
  weight: number
}

interface MeasuredStart {
  screen: string
  /** Selectors of what must be there before the screen counts as usable. */
  parts: string[]
  person?: Person
  slowness: number
}

async function measureStart(address: string, {parts, person, screen, slowness}: MeasuredStart) {
  const starts: Start[] = []
  for (let start = 0; start < STARTS; start++) {
    const {close, page, work} = await openApplication(address, person, {slowness})
    const used = await page.evaluate<Pick<Start, 'time' | 'weight'>>(
      `measureStart(${JSON.stringify(parts)})`,
    )
    starts.push({...used, ...(await work())})
    await close()
  }
  const median = (key: keyof Start) =>
    atPart(
      0.5,
      starts.map(start => start[key]),
    ) / 1000
  const [script, layout, other] = [median('script'), median('layout'), median('other')]
  console.log(
    `  ${screen}: ${median('time').toFixed(2)} s, ${median('weight').toFixed()} kB of script; ` +
      `the main thread was busy for ${(script + layout + other).toFixed(2)} s: ` +
      `scripts ${script.toFixed(2)}, layout and style ${layout.toFixed(2)}, other ${other.toFixed(2)}`,
  )
}

interface FirstVisit {
  screen: string
  /** The selector of each part that is waited for. */
  parts: Readonly<Record<string, string>>
  person?: Person
}

async function measureFirstVisit(address: string, {parts, person, screen}: FirstVisit) {
  const visits: Record<string, number>[] = []
  for (let visit = 0; visit < STARTS; visit++) {
    const {close, page} = await openApplication(address, person, {
      network: SLOW_NETWORK,
      slowness: SLOWNESS,
    })
    visits.push(await page.evaluate(`measureFirstVisit(${JSON.stringify(parts)})`))
    await close()
  }
  const median = (key: string) =>
    atPart(
      0.5,
      visits.map(visit => visit[key]!),
    ) / 1000
  const times = ['picture', ...Object.keys(parts)].map(
    part => `${part} after ${median(part).toFixed(2)} s`,
  )
  console.log(`  ${screen}: ${times.join(', ')}, with ${median('weight').toFixed()} kB of script`)
}

/** The application beside a bare map that draws the same movement. */
async function compare(service: RunningService, address: string, count: number) {
  const vehicleIds = await startFleet(address, count)
  const application = await openApplication(address, 'noor')
  await application.page.locator(MARKER).first().waitFor()
  const bare = await openBareMap(address)
  await bare.page.evaluate(`follow(${JSON.stringify(vehicleIds)})`)
  await wait(2 * INTERVAL)

  const [ofApplication, ofBare] = await measureInTurns(application, bare)
  const ratio = busyAFrame(ofApplication) / busyAFrame(ofBare)
  console.log(
    `  ${count} ${count === 1 ? 'vehicle' : 'vehicles'}, the main thread busy ${ratio.toFixed(2)} times as long a frame as with a bare map`,
  )
  console.log(`    application: ${describe(ofApplication)}, ${await describeMemory(application)}`)
  console.log(`    bare map:    ${describe(ofBare)}, ${await describeMemory(bare)}`)
  await bare.close()
  const ages = await measureAges(service, application, vehicleIds)
  console.log(
    `    positions:   shown ${atPart(0.5, ages).toFixed()} ms after their report, the last one after ${Math.max(...ages).toFixed()} ms`,
  )
  await application.close()
}

async function startFleet(address: string, count: number) {
  const {email} = PEOPLE.noor.identity
  const answer = await fetch(`${address}/sim/fleet`, {
    method: 'POST',
    headers: {'content-type': 'application/json'},
    body: JSON.stringify({user: email, count, intervalMs: INTERVAL}),
  })
  const {vehicleIds} = (await answer.json()) as {vehicleIds: string[]}
  return vehicleIds
}

/** How long after its report each new position is drawn. */
async function measureAges(
  {service}: RunningService,
  {page}: Subject,
  vehicleIds: readonly string[],
) {
  await page.evaluate('void (shownPositions = {})')
  const start = Date.now()
  await wait(INTERVAL)
  const end = Date.now()
  // The last positions may not be drawn yet.
  await wait(1000)
  const shown = await page.evaluate<Record<string, number>>('shownPositions')
  return vehicleIds.flatMap(vehicleId => {
    const {location, locationHistory} = service.data.vehicles.get(vehicleId)?.stats ?? {}
    const reports = [
      ...(location ? [{...location.value, time: location.lastUpdated}] : []),
      ...(locationHistory?.value ?? []).map(({geometry, properties}) => ({
        lat: geometry.coordinates[1],
        lon: geometry.coordinates[0],
        time: properties.timestamp,
      })),
    ]
    return reports
      .map(({lat, lon, time}) => ({position: [vehicleId, lat, lon].join(), time: Date.parse(time)}))
      .filter(({time}) => time > start && time < end)
      .map(({position, time}) => (shown[position] ?? Number.POSITIVE_INFINITY) - time)
  })
}

const describeMemory = async ({memory}: Subject) => `${((await memory()) / 1e6).toFixed()} MB`

main(process.argv.slice(2)).catch((failure: unknown) => {
  console.error(failure)
  process.exit(1)
})
