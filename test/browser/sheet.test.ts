/*
 * Drives two stacked sheets on a gallery page with touches, a mouse and keys, and checks where the
 * upper one comes to rest. openSheets leaves the trips sheet resting at 420, swipe plays the
 * finger, and expectHeight waits for the outcome. That wait belongs between two gestures, because
 * the coordinates of the next one presume where the sheet lies: in a window 844 high, a sheet at
 * 420 begins at y 424 and one at 760 at y 84.
 */
import type {Page} from 'playwright-core'

import {open, useApplication} from './application'
import {eventually, restingPlace} from './waiting'

useApplication()

/** Two sheets over a map: cards that stay, and trips that open above them at 150, 420 or 760 points. */
async function openSheets(motion = false) {
  const page = await open({href: '/?gallery=Sheet', motion})
  await page.getByRole('button', {name: 'Trips'}).click()
  await expectHeight(page, 420)
  return page
}

const trips = (page: Page) => page.getByRole('region', {name: 'Trips'})

/** Waits until the sheet rests with its top that high above the bottom of the screen, and can be used. */
const expectHeight = (page: Page, height: number) =>
  page.waitForFunction(wanted => {
    const sheet = document.querySelector('section[aria-label="Trips"]')
    if (!sheet || sheet.closest('[inert]')) return false
    return Math.abs(innerHeight - sheet.getBoundingClientRect().top - wanted) < 1
  }, height)

async function swipe(page: Page, from: number, to: number) {
  // Playwright's own touchscreen can only tap, so a moving finger has to go through the DevTools
  // protocol.
  const phone = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    phone.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{x: 200, y}],
    })
  await touch('touchStart', from)
  // Ten even moves: from 700 to 370 the finger passes 667, 634 and so on, 33 at a time.
  for (let step = 1; step <= 10; step++) await touch('touchMove', from + ((to - from) * step) / 10)
  // A finger that rests before it leaves throws nothing.
  await page.waitForTimeout(100)
  await touch('touchEnd')
}

test('a list scrolls only while its sheet is at the top, and takes the sheet down from its own', async () => {
  const page = await openSheets()
  const first = page.getByText('Trip 1', {exact: true})
  const firstIsAt = async () => Math.round((await restingPlace(first)).y)

  // The finger goes up 330, which brings the sheet from 420 to about 750, and it settles at 760.
  await swipe(page, 700, 370)
  await expectHeight(page, 760)
  const unscrolled = await firstIsAt()
  await swipe(page, 700, 500)
  expect(await firstIsAt()).toBeLessThan(unscrolled - 100)
  await expectHeight(page, 760)

  // The finger goes down 400, twice as far as it went up before. The surplus must not pull the
  // sheet along.
  await swipe(page, 300, 700)
  expect(await firstIsAt()).toBe(unscrolled)
  await expectHeight(page, 760)
  // Now the list is at its start, so the sheet follows: 760 less 320 is 440, and 420 is nearest.
  await swipe(page, 300, 620)
  await expectHeight(page, 420)
})

test('a sheet that can be closed is, and the one below is used again', async () => {
  const page = await openSheets()
  const cards = page.getByText('A card that cannot be closed')
  await swipe(page, 440, 830)
  await trips(page).waitFor({state: 'detached'})
  const {y} = await restingPlace(cards)
  await swipe(page, 620, 830)
  // These do not go further down than their lowest point.
  expect((await restingPlace(cards)).y).toBeCloseTo(y + 130)

  for (const close of [
    () => page.keyboard.press('Escape'),
    () => page.goBack(),
    () => page.getByRole('button', {name: 'Close'}).click(),
  ]) {
    // The key needs the focus on this button, and the focus has to be back there after the last
    // closing.
    await page.getByRole('button', {name: 'Trips'}).press('Enter')
    await expectHeight(page, 420)
    await close()
    await trips(page).waitFor({state: 'detached'})
  }
  await eventually(async () => {
    expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('Trips')
  })
})

test('a sheet that is opened again before it was gone listens to the keyboard', async () => {
  // With motion the closing takes time, so the click below meets a sheet that is still leaving.
  const page = await openSheets(true)
  await page.keyboard.press('Escape')
  await page.getByRole('button', {name: 'Trips'}).click()
  await expectHeight(page, 420)
  await page.keyboard.press('Escape')
  await trips(page).waitFor({state: 'detached'})
})

test('a drag with the mouse presses nothing, and the map beside the sheet can be used', async () => {
  const page = await openSheets()
  const close = await restingPlace(page.getByRole('button', {name: 'Close'}))
  await page.mouse.move(close.x + 5, close.y + 5)
  // Were the release to count as a press of this button, the sheet would close instead of rising.
  await page.mouse.down()
  await page.mouse.move(close.x + 5, close.y - 300, {steps: 10})
  await page.waitForTimeout(100)
  await page.mouse.up()
  await expectHeight(page, 760)

  await trips(page).getByRole('button', {name: 'Resize'}).click()
  await expectHeight(page, 150)
  // The map may come later than the sheet, and others drive on it closer to the middle.
  await page.getByRole('button', {name: 'Trip start', exact: true}).waitFor()
  await page.mouse.click(330, 520)
  await page.getByText(/^Map 41/).waitFor()
})
