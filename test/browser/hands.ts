import type {Locator, Page} from 'playwright-core'

import {restingPlace} from './waiting'

/** Each press of a locator waits until the application would not take it for a second tap. `page.mouse` and
 * `page.keyboard` do not wait. */
export const pressAsHandsDo = (page: Page) =>
  // The browser's driver would look half a second too late.
  page.addLocatorHandler(page.locator(IGNORING), () => untilPressesCount(page), {
    noWaitAfter: true,
  })

const IGNORING = 'html[data-ignores-presses]'

export const untilPressesCount = (page: Page) =>
  page.waitForFunction(ignoring => !document.querySelector(ignoring), IGNORING)

interface Place {
  x: number
  y: number
}

async function middleOf(control: Locator): Promise<Place> {
  const {height, width, x, y} = await restingPlace(control)
  return {x: x + width / 2, y: y + height / 2}
}

/** A finger for taps that say themselves when they came, however long the page took. */
export async function useFinger(page: Page) {
  const session = await page.context().newCDPSession(page)
  const start = await page.evaluate(() => (performance.timeOrigin + performance.now()) / 1000)
  const touch = (
    type: 'touchStart' | 'touchMove' | 'touchEnd',
    fingers: Place | readonly Place[],
    after = 0,
  ) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [fingers].flat().map(({x, y}) => ({x, y})),
      timestamp: start + after / 1000,
    })
  return {
    touch,
    /** `after` is in milliseconds. */
    tap: (place: Place, after = 0) =>
      Promise.all([touch('touchStart', place, after), touch('touchEnd', place, after)]),
  }
}

/** Taps the same place twice, quickly. The second tap comes once `seen` has found the result of the first, and its time
 * says a quarter of a second later. */
export async function tapTwice(page: Page, target: Locator | Place, seen: () => Promise<unknown>) {
  const place = 'x' in target ? target : await middleOf(target)
  await untilPressesCount(page)
  const {tap} = await useFinger(page)
  await tap(place)
  await seen()
  await tap({x: place.x + 3, y: place.y + 3}, 250)
}

/** Taps the same place twice while the page is busy: both fingers come down before the first press acts. */
export async function tapTwiceWhileBusy(page: Page, target: Locator | Place) {
  const place = 'x' in target ? target : await middleOf(target)
  await untilPressesCount(page)
  const {tap} = await useFinger(page)
  const busy = page.evaluate(() => {
    const end = performance.now() + 300
    while (performance.now() < end);
  })
  await Promise.all([busy, tap(place), tap(place, 120)])
}

/** Presses the mouse on a row until the row is lifted, and returns where it is held. */
export async function liftRow(page: Page, row: Locator) {
  // A slow page lifts the row late, and never if the mouse is always released too early.
  for (let patience = 10; ; patience *= 2) {
    const {height, width, x, y} = await restingPlace(row)
    const held = {x: x + 5, y: y + height / 2}
    await page.mouse.move(held.x, held.y)
    await page.mouse.down()
    for (let look = 0; look < patience; look++) {
      await page.waitForTimeout(50)
      if ((await row.boundingBox())!.width > width) return held
    }
    await page.mouse.up()
  }
}
