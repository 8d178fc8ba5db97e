import {setTimeout as wait} from 'node:timers/promises'

import {PEOPLE} from '../../simulator/seed/people'
import {startService} from '../../simulator/service/startService'
import type {TourGuide} from '../../src/app/tour/tourGuide'
import type {Person} from '../browser/session'
import {createFinger} from '../phone/finger'
import {startPhone} from '../phone/Phone'
import {openingOf} from '../tour/openingOf'
import {type ListedStop, listBelow, toursOf} from '../tour/stops'
import type {Options} from './options'

export type Session = Awaited<ReturnType<typeof startSession>>

/** A phone on which somebody has signed in. */
async function startSession({empty, fail, press, system}: Options, as?: Person) {
  const {port, service, close} = await startService()
  for (const id of service.data.vehicles.keys()) service.drives.pause(id)
  for (const name of empty)
    (service.data as unknown as Record<string, Map<string, unknown>>)[name]!.clear()
  const address = `http://localhost:${port}`
  const phone = await startPhone({
    system,
    settings: {
      ...{API_URL: address, PLACE_SEARCH_URL: `${address}/place`, TOUR: '1'},
      ...{MY_QUORVEL_URL: `${address}/my`, QUORVEL_WEB_URL: `${address}/site`},
      ...{GOOGLE_API_KEY_ANDROID: 'any', GOOGLE_API_KEY_IOS: 'any'},
      ...{GOOGLE_CLIENT_ID: 'any', GOOGLE_WEB_CLIENT_ID: 'any', FACEBOOK_APP_ID: '1'},
      ...{ROADSIDE_ASSISTANCE_TEL: '+13125550100', APP_STORE_ID: '1'},
    },
  })
  const finger = createFinger(phone)
  const guide = () => phone.main.global.tourGuide as unknown as TourGuide

  /** Waits until nothing has moved for a while. Some things pulse for ever. */
  async function rest(patience = 3000) {
    await finger.settle()
    const end = Date.now() + patience
    while (Date.now() < end && Date.now() - phone.views.places.changedAt() < 350) await wait(50)
  }
  const control = (path: string, body: object) =>
    fetch(`${address}/sim/${path}`, {
      method: 'POST',
      headers: {'content-type': 'application/json'},
      body: JSON.stringify(body),
    })

  await finger.see('Password')
  await rest()
  if (as) {
    const {identity, password} = PEOPLE[as]
    await finger.press('Sign in')
    await finger.type('Email', identity.email)
    await finger.type('Password', password)
    await finger.press('Sign In')
    const isIn = () =>
      guide()
        .listOpen()
        .some(name => /^(No)?VehiclesScreen$/.test(name))
    await finger.until(isIn, 'first screen')
    await rest()
    await guide().close('WhatsNewOverlay')
  }
  await rest()
  if (fail) {
    await control('rule', {path: '*', status: 500})
    await control('rule', {path: '*ping*', delay: 0})
  }

  async function open(stop: ListedStop) {
    const [below] = listBelow(stop)
    if (below) await open(below)
    const opening = openingOf(stop, service.data)
    await guide().open(phone.main.copy(opening) as typeof opening)
    await rest()
  }

  return {
    phone,
    finger,
    rest,
    async stop() {
      phone.stop()
      await close()
    },
    /** Opens a stop, presses what is to be pressed, and closes all of it after `act`. Answers whether it is closed. */
    async visit(stop: ListedStop, act: () => Promise<unknown>) {
      const before = guide().listOpen()
      await open(stop)
      for (const step of press) {
        const [name, text] = step.split('=')
        if (text === undefined) await finger.press(name!)
        else await finger.type(name!, text)
        await rest()
      }
      await act()
      for (const alert of phone.alerts()) alert.answer()
      const listOpened = () =>
        guide()
          .listOpen()
          .filter(name => !before.includes(name))
      for (const name of listOpened().toReversed()) await guide().close(name)
      for (const end = Date.now() + 4000; Date.now() < end && listOpened().length > 0; )
        await wait(50)
      return listOpened().length === 0 && guide().listOpen().length === before.length
    },
  }
}

const SESSIONS = 3

/** Goes to all stops, with several phones at a time. */
export async function visitAll(
  options: Options,
  act: (session: Session, stop: ListedStop) => Promise<unknown>,
) {
  await Promise.all(
    toursOf(options.stops).flatMap(({as, stops}) => {
      const waiting = [...stops]
      const count = Math.min(SESSIONS, Math.ceil(stops.length / 8))
      return Array.from({length: count}, async () => {
        let session: Session | undefined
        for (let stop = waiting.shift(); stop; stop = waiting.shift()) {
          const current = stop
          const started = (session ??= await startSession(options, as))
          const isBack = await started
            .visit(stop, () => act(started, current))
            .catch((failure: unknown) => console.error(`${current.name}: ${failure}`.slice(0, 500)))
          for (const trouble of started.phone.takeTroubles())
            console.error(`${stop.name}: ${trouble}`)
          if (isBack) continue
          await started.stop()
          session = undefined
        }
        await session?.stop()
      })
    }),
  )
}
