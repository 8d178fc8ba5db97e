import type {Page} from 'playwright-core'

import {startService} from '../../../simulator/service/startService'
import {open, serviceBehind} from '../../browser/application'
import {insetsOf, SETTINGS} from '../../phone/device'
import type {System} from '../../phone/Phone'
import {wait} from '../../phone/timers'
import {type ListedStop, listedStops, toursOf} from '../stops'
import {type Walk, walk} from '../walk'
import {compareLandmarks, findSwallowed} from './compare'
import {expectDifferences} from './differences'
import {findFaults} from './faults'
import {type Landmark, landmarksInBrowser, landmarksOnPhone} from './landmarks'
import {LAID_OUT, type PhoneInHand, walkOnPhone} from './walkOnPhone'

/** What the application promises to bear. */
const LARGER_TEXT = 1.25
/** In milliseconds: until two pictures that are to be alike have to be. */
const TO_BECOME_ALIKE = 15_000

/** Ends the phone and its service. Jest's worker would wait for them, also after a failure. */
let end = async () => {}
afterAll(() => end())

/** Opens every stop on a phone and in a browser. Tells what cannot be touched or read on the phone with larger text, and
 * what stands elsewhere than in the browser.
 * @param useInBrowser called once both have been compared */
export async function visitEveryStop(
  system: System,
  useInBrowser?: (browser: Walk, stop: ListedStop) => Promise<unknown>,
): Promise<Record<string, readonly string[]>> {
  // So that colours are seen in both themes.
  const appearance = system === 'ios' ? 'light' : 'dark'
  Object.assign(SETTINGS, {appearance, reducesMotion: true, hasBiometrics: true})
  const {bottom, left, right, top} = insetsOf(system === 'ios')
  const running = await startService()
  end = running.close
  // Nothing moves between the two looks.
  for (const {data, drives} of [running.service, serviceBehind()]) {
    for (const vehicleId of data.vehicles.keys()) drives.pause(vehicleId)
  }
  const {listGone, unexpected} = expectDifferences(system)
  const found: Record<string, readonly string[]> = {}

  for (const {as, stops} of toursOf(listedStops)) {
    const page = await open({
      ...{appearance, as, os: system},
      href: `/?tour=1&safeArea=${[top, right, bottom, left]}`,
    })
    const browser = walk(page, serviceBehind())
    await browser.begin()
    const phone = walkOnPhone({as, running, system})
    end = async () => {
      phone.stop()
      await running.close()
    }

    async function look(stop: ListedStop) {
      let leave = () => {}
      let visit: Promise<string[]> | undefined
      const isThere = new Promise<void>(resolve => {
        visit = browser.visit(stop, async () => {
          resolve()
          await new Promise<void>(close => {
            leave = close
          })
          await useInBrowser?.(browser, stop)
        })
      })
      const findings: string[] = []
      const troubles = await phone.visit(stop, async inHand => {
        await Promise.race([isThere, visit])
        const withoutExpected = (all: readonly string[]) => unexpected(stop.name, all)
        const {onPhone, told} = await compareInTime(page, inHand, withoutExpected)
        leave()
        findings.push(...told, ...withoutExpected(await enlargeTexts(inHand, onPhone)))
      })
      leave()
      return [...troubles, ...(await visit)!, ...findings]
    }
    for (const stop of stops) {
      const findings = await look(stop)
      const name = [stop.name, stop.caption].filter(Boolean).join(', ')
      if (findings.length > 0) found[name] = findings
    }
    phone.stop()
    await page.context().close()
  }
  const gone = listGone()
  return gone.length > 0 ? {...found, gone} : found
}

/** One of the two may still have to draw something. */
async function compareInTime(
  page: Page,
  {phone}: PhoneInHand,
  withoutExpected: (all: readonly string[]) => readonly string[],
) {
  for (const end = Date.now() + TO_BECOME_ALIKE; ; await wait(100)) {
    const inBrowser = await landmarksInBrowser(page)
    const onPhone = landmarksOnPhone(phone)
    const told = withoutExpected(compareLandmarks(inBrowser, onPhone, phone.isIOS))
    if (told.length === 0 || Date.now() > end) return {onPhone, told}
  }
}

/** Tells what is wrong for users who need larger texts. */
async function enlargeTexts(inHand: PhoneInHand, before: readonly Landmark[]) {
  const {phone, settle} = inHand
  phone.resizeTexts(LARGER_TEXT)
  try {
    await settle(LAID_OUT)
    return [...findSwallowed(before, landmarksOnPhone(phone)), ...(await findFaults(inHand))]
  } finally {
    phone.resizeTexts(1)
  }
}
