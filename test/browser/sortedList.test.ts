/*
 * Sorts a list by dragging a row with the mouse or a finger, and then checks that a plain click
 * opens the row again. Both ways of dragging share one signature, so a single test covers them;
 * each waits for hasRoom before it lets go.
 */
import type {Locator, Page} from 'playwright-core'

import {open, useApplication} from './application'
import {liftRow} from './hands'
import {eventually, restingPlace} from './waiting'

useApplication()

const list = (page: Page) =>
  page.getByRole('heading', {name: 'Sorted lists'}).first().locator('xpath=..')

/** Drops the row once `hasRoom` answers: the others have made room for it. */
type Drag = (
  page: Page,
  row: Locator,
  distance: number,
  hasRoom: () => Promise<void>,
) => Promise<void>

const byMouse: Drag = async (page, row, distance, hasRoom) => {
  const {x, y} = await liftRow(page, row)
  await page.mouse.move(x, y + distance, {steps: 10})
  await hasRoom()
  await page.mouse.up()
}

const byFinger: Drag = async (page, row, distance, hasRoom) => {
  const {x, y, width} = await restingPlace(row)
  const session = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: object[]) =>
    session.send('Input.dispatchTouchEvent', {type, touchPoints: touchPoints as never})
  await touch('touchStart', {x: x + 5, y: y + 5})
  // A held row grows wider once it is lifted. Moving earlier could scroll the page instead of
  // dragging the row.
  await eventually(async () => expect((await row.boundingBox())!.width).toBeGreaterThan(width))
  for (let step = 1; step <= 10; step++) {
    await touch('touchMove', {x: x + 5, y: y + 5 + (distance * step) / 10})
  }
  await hasRoom()
  await touch('touchEnd')
}

test.each([
  ['mouse', byMouse],
  ['finger', byFinger],
])(
  'a row held by %s goes where it is dropped, and opens when nothing is sorted',
  async (_, drag) => {
    const page = await open({href: '/?gallery=1'})
    const row = list(page).getByText('Car 1', {exact: true})
    await row.scrollIntoViewIfNeeded()
    const next = list(page).getByText('Car 2', {exact: true})
    const {y} = await restingPlace(next)
    // Car 1 goes down by 70, and Car 2 must have moved up by more than 20 before the drop.
    await drag(page, row, 70, () =>
      eventually(async () => expect((await next.boundingBox())!.y).toBeLessThan(y - 20)),
    )
    await list(page).locator('[aria-label="Place of Car 1"][aria-valuenow="2"]').waitFor()

    // Ends the sorting; until then a click is not expected to open anything.
    await list(page).getByText('Done').click()
    await row.click()
    await list(page).getByText('Sort, opened: Car 1').waitFor()
  },
)
