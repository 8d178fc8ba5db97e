import {fireEvent, screen as page, render, waitFor} from '@testing-library/react'
import axios from 'axios'
import {isEqual, partition, range} from 'es-toolkit'

import {HostedScreens} from '@/navigation/host/HostedScreens'
import {fetchRemainingComponents} from '@/navigation/host/registeredComponents'
import {logout} from '@/state/authentication/actions'
import {type Action, isRequestAction} from '@/state/requests/actions'
import {isChange} from '@/state/requests/change'
import {sendWith} from '@/state/requests/useRequest'
import {getStore} from '@/state/store'

import {PEOPLE} from '../../simulator/seed/people'
import {startTestService} from '../../simulator/testClient'
import {drawnShapes} from '../../test/playedMap'
import {leaveApplication} from '../../test/startApplication'
import {openingOf} from '../../test/tour/openingOf'
import {type ListedStop, listBelow, listedStops} from '../../test/tour/stops'
import {start} from './start'
import {tourGuide} from './tour/tourGuide'

jest.mock('@/components/Map/PlatformMap', () => require('../../test/playedMap'))
jest.mock('@/components/Map/Callout', () => require('../../test/playedMap'))
jest.mock('@/components/Map/baseMapAhead', () => require('../../test/playedMap'))

/** With it, every screen does without each field in each of the ways, a dozen at a time. Otherwise without a third of
 * them at a time, and the next screen in another way. */
const IS_THOROUGH = Boolean(process.env.EACH_FIELD)

/** What the service always sends, because the application finds records by it. */
const ALWAYS_THERE = /(\b(_?id|key|vehicleId|imei|token)|useraccounts vehicles)$/

const KINDS = ['nothing', 'null', 'empty'] as const

interface Gaps {
  as: (typeof KINDS)[number]
  fields: readonly string[]
}

/** Pages below tabs are drawn once they know their width. */
class PhoneSizedObserver implements ResizeObserver {
  constructor(private readonly tell: ResizeObserverCallback) {}
  observe(target: Element) {
    queueMicrotask(() => this.tell([{target} as ResizeObserverEntry], this))
  }
  unobserve() {}
  disconnect() {}
}

let simulator: Awaited<ReturnType<typeof startTestService>>
const complaints: string[] = []

beforeAll(async () => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: false, ResizeObserver: PhoneSizedObserver})
  jest.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(390)
  jest.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(844)
  jest.spyOn(console, 'warn').mockReturnValue()
  jest.spyOn(console, 'error').mockImplementation((...words) => {
    const complaint = words.join(' ')
    // An empty text is none.
    if (!complaint.startsWith('Unexpected text node: .')) complaints.push(complaint)
  })
  simulator = await startTestService()
  const {identity, password} = PEOPLE.morgan
  const {headers} = await axios.post(
    `${simulator.address}/authentications/local-user-login`,
    {email: identity.email, password},
    {headers: {'token-version': '2.0.0'}},
  )
  const kept = {
    runtimeConfig: {data: {API_URL: simulator.address}},
    authorization: {data: headers.authorization},
    whatsNew: {seenFeatures: ['weather']},
  }
  for (const [slice, fields] of Object.entries(kept)) {
    localStorage.setItem(slice, JSON.stringify({version: -1, fields}))
  }
  start()
  await fetchRemainingComponents()
})
beforeEach(async () => {
  render(<HostedScreens />)
  await waitFor(() => expect(tourGuide.listOpen()).toContain('VehiclesScreen'))
  // Below other screens, the map would go on to say that it loads its vehicle.
  await waitFor(() => expect(getStore().getState().vehicles.lastBulkFetch).toBeDefined())
})
afterAll(async () => {
  // Otherwise it would go on to ask whether the service is there.
  getStore().dispatch(logout())
  leaveApplication()
  await settle()
  await simulator.close()
})

const setOtherForms = (areUsed: boolean) =>
  axios.post(`${simulator.address}/sim/other-forms`, {areUsed})
afterEach(() => setOtherForms(false))

const setGaps = (gaps: Gaps) => axios.post(`${simulator.address}/sim/gaps`, gaps)

/** What the service has sent since the last call. */
const listFields = async () => {
  const {data} = await axios.get<string[]>(`${simulator.address}/sim/gaps`)
  return data.filter(field => !ALWAYS_THERE.test(field))
}

const underWay = () =>
  Object.values(getStore().getState()).flatMap((slice): readonly Action[] =>
    'loading' in slice ? slice.loading : [],
  )

const aMoment = () => new Promise(resolve => setTimeout(resolve, 4))

async function settle() {
  for (let quiet = 0; quiet < 3; quiet = underWay().length > 0 ? 0 : quiet + 1) await aMoment()
}

/** Opens a screen, and returns what it has asked the service for. */
async function open(stop: ListedStop) {
  const asked = new Map<string, Action>()
  const stopListening = getStore().subscribe(() => {
    for (const action of underWay()) {
      if (isRequestAction(action) && !isChange(action)) {
        asked.set(JSON.stringify(action.payload), action)
      }
    }
  })
  for (const one of [...listBelow(stop).reverse(), stop]) {
    // The live map draws its sheets a moment later.
    await waitFor(() => tourGuide.open(openingOf(one, simulator.service.data)), {
      onTimeout: ({message}) => new Error([message.split('\n')[0], ...complaints].join('\n')),
    })
  }
  await settle()
  stopListening()
  return [...asked.values()]
}

async function close(stop: ListedStop) {
  for (const {name} of [stop, ...listBelow(stop)]) await tourGuide.close(name).catch(() => {})
  await settle()
}

const NONSENSE = /.{0,30}\b(NaN|undefined|null|Invalid DateTime|\[object Object\])\b/

/** Each for itself: joined, a wrong one would hide in the word before it. */
function* textsIn(element: Element) {
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT)
  while (walker.nextNode()) yield walker.currentNode.textContent ?? ''
}

function readPage() {
  const elements = document.querySelectorAll('[aria-label], input, textarea')
  const words = [...elements].map(element =>
    'value' in element ? element.value : element.getAttribute('aria-label'),
  )
  return [...textsIn(document.body), ...words].join('\n')
}

async function fetchAgain(asked: readonly Action[]) {
  await Promise.all(asked.map(action => sendWith(getStore().dispatch, {...action})))
  await aMoment()
}

/** Fetches again what an open screen shows, and returns what is wrong with it then. */
async function look(asked: readonly Action[], gaps: Gaps) {
  complaints.length = 0
  await setGaps(gaps)
  await fetchAgain(asked)
  const [nonsense] = NONSENSE.exec(readPage()) ?? []
  return nonsense ?? complaints[0]
}

/** Returns which of the fields is to blame. */
async function narrow(stop: ListedStop, {as, fields}: Gaps): Promise<string> {
  if (fields.length < 2) return fields.join()
  const middle = Math.ceil(fields.length / 2)
  for (const half of [fields.slice(0, middle), fields.slice(middle)]) {
    await close(stop)
    await setGaps({as, fields: []})
    const asked = await open(stop)
    if (await look(asked, {as, fields: half})) return narrow(stop, {as, fields: half})
  }
  return fields.join()
}

function* choose(fields: readonly string[], turn: number): Generator<Gaps> {
  // Taken together, a record that is gone would hide what its members do.
  const isRecord = (field: string) =>
    fields.some(other => other.startsWith(`${field}.`) || other.startsWith(`${field}[]`))
  for (const alike of partition(fields, isRecord)) {
    const count = IS_THOROUGH ? Math.ceil(alike.length / 12) : KINDS.length
    for (const [index, as] of KINDS.entries()) {
      for (const part of IS_THOROUGH ? range(count) : [index]) {
        yield {as, fields: alike.filter((_, at) => (at + turn) % count === part)}
      }
    }
  }
}

const stops = listedStops.filter(({as = 'morgan'}) => as === 'morgan')

/** What the page tells, and the lines and areas on its maps, once the screens before have slid out. */
async function listShown() {
  for (let before: string[] = []; ; ) {
    const shapes = [...drawnShapes.values()].map(shape => JSON.stringify(shape))
    const shown = [...textsIn(document.body), ...shapes]
    if (isEqual(shown, before)) return shown
    before = shown
    await new Promise(resolve => setTimeout(resolve, 400))
  }
}

test.each([
  'IncidentDetectionScreen',
  'ShareVehicleScreen',
  'SpeedBandsScreen',
  'WeatherAlertTimelineScreen',
])('%s shows the same when the service answers in another form', async name => {
  const stop = stops.find(one => one.name === name)!
  const showWith = async (areUsed: boolean) => {
    await setOtherForms(areUsed)
    await fetchAgain(await open(stop))
    const shown = await listShown()
    await close(stop)
    return shown
  }
  const usual = await showWith(false)
  const other = await showWith(true)
  expect(usual.filter(part => !other.includes(part))).toEqual([])
})

test('who has full access keeps it, also if the service sends no role', async () => {
  const stop = stops.find(({name}) => name === 'ShareVehicleUserScreen')!
  await setOtherForms(true)
  await fetchAgain(await open(stop))
  const save = () => page.getByRole<HTMLButtonElement>('button', {name: 'Save'})
  await waitFor(() => expect(save().disabled).toBe(true))
  fireEvent.click(page.getByRole('button', {name: 'View Only'}))
  await waitFor(() => expect(save().disabled).toBe(false))
  await close(stop)
})

test(
  'whatever the service leaves out, no screen breaks or tells nonsense',
  async () => {
    const troubles: string[] = []
    for (const [turn, stop] of stops.entries()) {
      await listFields()
      let asked = await open(stop)
      for (const gaps of choose(await listFields(), turn)) {
        const trouble = await look(asked, gaps)
        if (!trouble) continue
        troubles.push(`${stop.name}, ${await narrow(stop, gaps)} as ${gaps.as}: ${trouble}`)
        await close(stop)
        await setGaps({...gaps, fields: []})
        asked = await open(stop)
      }
      await setGaps({as: 'nothing', fields: []})
      await close(stop)
    }
    expect(troubles).toEqual([])
  },
  IS_THOROUGH ? 7_200_000 : 600_000,
)
