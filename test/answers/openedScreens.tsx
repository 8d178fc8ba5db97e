// For tests that open the application's screens in front of the simulated service.

import {render, waitFor} from '@testing-library/react'
import axios from 'axios'

import {HostedScreens} from '@/navigation/host/HostedScreens'
import {fetchRemainingComponents} from '@/navigation/host/registeredComponents'
import {logout} from '@/state/authentication/actions'
import {type Action, isRequestAction} from '@/state/requests/actions'
import {isChange} from '@/state/requests/change'
import {sendWith} from '@/state/requests/useRequest'
import {getStore} from '@/state/store'

import {PEOPLE} from '../../simulator/seed/people'
import {startTestService} from '../../simulator/testClient'
import {start} from '../../src/app/start'
import {tourGuide} from '../../src/app/tour/tourGuide'
import {leaveApplication} from '../startApplication'
import {openingOf} from '../tour/openingOf'
import {type ListedStop, listBelow, listedStops} from '../tour/stops'

jest.mock('@/components/Map/PlatformMap', () => require('../playedMap'))
jest.mock('@/components/Map/Callout', () => require('../playedMap'))
jest.mock('@/components/Map/baseMapAhead', () => require('../playedMap'))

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
/** What React, or the application, has complained about. */
export const complaints: string[] = []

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

const underWay = () =>
  Object.values(getStore().getState()).flatMap((slice): readonly Action[] =>
    'loading' in slice ? slice.loading : [],
  )

const aMoment = () => new Promise(resolve => setTimeout(resolve, 4))

async function settle() {
  for (let quiet = 0; quiet < 3; quiet = underWay().length > 0 ? 0 : quiet + 1) await aMoment()
}

/** A control of the simulated service, as GET /sim lists them. */
export const control = (name: string, body: object) =>
  axios.post(`${simulator.address}/sim/${name}`, body)
export const readControl = async <Answer,>(name: string) =>
  (await axios.get<Answer>(`${simulator.address}/sim/${name}`)).data

/** Opens a screen, and returns what it has asked the service for. */
export async function open(stop: ListedStop) {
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

export async function close(stop: ListedStop) {
  for (const {name} of [stop, ...listBelow(stop)]) await tourGuide.close(name).catch(() => {})
  await settle()
}

/** Each for itself: joined, a wrong one would hide in the word before it. */
export function* textsIn(element: Element) {
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT)
  while (walker.nextNode()) yield walker.currentNode.textContent ?? ''
}

export async function fetchAgain(asked: readonly Action[]) {
  await Promise.all(asked.map(action => sendWith(getStore().dispatch, {...action})))
  await aMoment()
}

export const stops = listedStops.filter(({as = 'morgan'}) => as === 'morgan')
