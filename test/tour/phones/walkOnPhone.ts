import type {RunningService} from '../../../simulator/service/startService'
import type {TourGuide} from '../../../src/app/tour/tourGuide'
import {type Person, sessionOf, whatsNewRead} from '../../browser/session'
import {createFinger} from '../../phone/finger'
import {type Phone, type System, startPhone} from '../../phone/Phone'
import {wait} from '../../phone/timers'
import {failAfter} from '../failingService'
import {openingOf} from '../openingOf'
import {type ListedStop, listBelow} from '../stops'

/** In milliseconds. Some things pulse for ever. */
const PATIENCE = 3000
/** In milliseconds: longer than anything pauses that still moves. */
const STILL = 350
/** The same, when no more than the layout has changed. */
export const LAID_OUT = 100
const TO_CLOSE = 4000

/** What no stop shows without it. */
const settingsFor = (address: string) => ({
  ...{API_URL: address, PLACE_SEARCH_URL: `${address}/place`, TOUR: '1'},
  ...{MY_QUORVEL_URL: `${address}/my`, QUORVEL_WEB_URL: `${address}/site`},
  ...{GOOGLE_API_KEY_ANDROID: 'any', GOOGLE_API_KEY_IOS: 'any'},
  ...{GOOGLE_CLIENT_ID: 'any', GOOGLE_WEB_CLIENT_ID: 'any', FACEBOOK_APP_ID: '1'},
  ...{ROADSIDE_ASSISTANCE_TEL: '+13125550100', APP_STORE_ID: '1'},
})

export interface PhoneInHand {
  phone: Phone
  finger: ReturnType<typeof createFinger>
  /** Waits until no request is running and nothing has moved for so long. */
  settle: (still?: number) => Promise<void>
}

interface Surroundings {
  system: System
  as?: Person
  running: RunningService
  /** From when the person's first screen is there. */
  hasFailingService?: boolean
}

/** Takes a played phone from stop to stop. */
export function walkOnPhone({as, hasFailingService, running, system}: Surroundings) {
  const {port, service} = running
  let inHand: PhoneInHand | undefined
  const guide = () => inHand!.phone.main.global.tourGuide as unknown as TourGuide
  const listOpen = () => guide().listOpen()

  async function start(): Promise<PhoneInHand> {
    const address = `http://localhost:${port}`
    const phone = await startPhone({
      system,
      settings: settingsFor(address),
      kept: {...whatsNewRead, ...(as && (await sessionOf(address, as)))},
    })
    const finger = createFinger(phone)
    inHand = {phone, finger, settle}
    await finger.until(() => guide()?.listOpen().length > 1, 'first screen')
    await settle()
    return inHand
  }
  const begin = () => (hasFailingService ? failAfter(running, start) : start())

  async function settle(still = STILL) {
    const {finger, phone} = inHand!
    await finger.settle()
    const end = Date.now() + PATIENCE
    while (Date.now() < end && Date.now() - phone.views.places.changedAt() < still) await wait(20)
  }

  async function open(stop: ListedStop) {
    const [below] = listBelow(stop)
    if (below) await open(below)
    const opening = openingOf(stop, service.data)
    await guide().open(inHand!.phone.main.copy(opening) as typeof opening)
    await settle()
  }

  /** Closes whatever has been opened since, and answers whether that is possible. */
  async function closeAllBut(before: readonly string[]) {
    for (const alert of inHand!.phone.alerts()) alert.answer()
    const opened = listOpen().filter(name => !before.includes(name))
    for (const name of opened.toReversed()) await guide().close(name)
    for (const end = Date.now() + TO_CLOSE; Date.now() < end; await wait(20)) {
      if (listOpen().join() === before.join()) return true
    }
    return false
  }

  function stop() {
    inHand?.phone.stop()
    inHand = undefined
  }
  return {
    stop,

    /** Opens a stop, runs `act` and closes the stop again. Returns the failures. */
    async visit(stopped: ListedStop, act: (opened: PhoneInHand) => Promise<unknown>) {
      const troubles: string[] = []
      try {
        const opened = inHand ?? (await begin())
        const before = listOpen()
        await open(stopped)
        for (const {title} of opened.phone.alerts()) troubles.push(`An alert: ${title}`)
        await act(opened)
        troubles.push(...opened.phone.takeTroubles())
        if (!(await closeAllBut(before))) stop()
      } catch (failure) {
        troubles.push(String(failure))
        stop()
      }
      return troubles
    },
  }
}
