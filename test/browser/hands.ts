import type {Locator, Page} from 'playwright-core'

import {restingPlace} from './waiting'

/** Each press of a locator waits until the application would not take it for a second tap. `page.mouse` and
 * `page.keyboard` do not wait. */
export const pressAsHandsDo = (page: Page) =>
  page.addLocatorHandler(page.locator('html[data-ignores-presses]'), async () => {})

interface Place {
  x: number
  y: number
}

async function middleOf(control: Locator): Promise<Place> {
  const {height, width, x, y} = await restingPlace(control)
  return {x: x + width / 2, y: y + height / 2}
}

/** Taps the same place twice, quickly. The second tap comes once `seen` has found the result of the first, and its time
 * says a quarter of a second later, however long the page took. */
export async function tapTwice(page: Page, target: Locator | Place, seen: () => Promise<unknown>) {
  const place = 'x' in target ? target : await middleOf(target)
  await page.locator('html[data-ignores-presses]').waitFor({state: 'detached'})
  const fingers = await page.context().newCDPSession(page)
  const now = await page.evaluate(() => (performance.timeOrigin + performance.now()) / 1000)
  const tap = async (timestamp: number, aside: number) => {
    const touchPoints = [{x: place.x + aside, y: place.y + aside}]
    await fingers.send('Input.dispatchTouchEvent', {type: 'touchStart', touchPoints, timestamp})
    await fingers.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: [], timestamp})
  }
  await tap(now, 0)
  await seen()
  await tap(now + 0.25, 3)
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
