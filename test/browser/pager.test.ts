import type {Page} from 'playwright-core'

import {open, useApplication} from './application'
import {useFinger} from './hands'
import {restingPlace} from './waiting'

useApplication()

const news = (page: Page, text: string) =>
  page.getByRole('status').filter({hasText: text}).waitFor()

async function drag(page: Page, by: number) {
  await page.mouse.move(200, 420)
  await page.mouse.down()
  await page.mouse.move(200 + by, 420, {steps: 8})
  // Else it would throw the page away.
  await page.waitForTimeout(300)
  await page.mouse.up()
}

/** Over a button, and lets go of it where it was taken. */
async function dragAndReturn(page: Page) {
  const {x, y} = await restingPlace(page.getByRole('button', {name: 'Press'}).nth(1))
  await page.mouse.move(x + 10, y + 10)
  await page.mouse.down()
  await page.mouse.move(x - 60, y + 10, {steps: 8})
  await page.mouse.move(x + 10, y + 10, {steps: 8})
  await page.waitForTimeout(300)
  await page.mouse.up()
}

test('a drag, the wheel and the arrow keys turn one page each, and press nothing', async () => {
  const page = await open({href: '/?gallery=Pager', motion: true})
  await restingPlace(page.getByText('First card'))
  // Pages out of reach are not drawn.
  expect(await page.getByText('Third card').count()).toBe(0)

  await drag(page, -190)
  await news(page, 'At rest: Second')
  const second = page.getByText('Second card')
  const {x} = await restingPlace(second)
  for (const turnNothing of [() => drag(page, -40), () => dragAndReturn(page)]) {
    await turnNothing()
    expect((await restingPlace(second)).x).toBeCloseTo(x)
  }
  expect(await page.getByText('Pressed').count()).toBe(0)

  await page.mouse.wheel(200, 0)
  await news(page, 'At rest: Third')
  await page.getByRole('group', {name: 'Cards'}).press('ArrowRight')
  await news(page, 'At rest: Fourth')
  // The second press comes before the first page has.
  await page.keyboard.press('ArrowLeft')
  await page.keyboard.press('ArrowLeft')
  await news(page, 'At rest: Second')
  await page.keyboard.press('ArrowRight')
  await news(page, 'At rest: Third')
  await page.getByRole('button', {name: 'Press'}).nth(1).click()
  await news(page, 'Pressed: Third')
})

test('a button that the drag of a mouse has brought can be pressed at once', async () => {
  const page = await open({href: '/?gallery=Pager', motion: true})
  const {right, y} = await restingPlace(page.getByRole('button', {name: 'Press'}).first())
  await page.mouse.move(right - 10, y + 10)
  await page.mouse.down()
  await page.mouse.move(5, y + 10, {steps: 8})
  await page.waitForTimeout(300)
  await page.mouse.up()
  // A locator would wait until every press counts.
  await page.waitForFunction(() => document.body.innerText.includes('At rest: Second'))
  await page.mouse.click(right - 10, y + 10)
  await news(page, 'Pressed: Second')
})

test('a finger that is lifted has let go of the cards, although what it touched has disappeared', async () => {
  const page = await open({href: '/?gallery=Pager', motion: true})
  const button = page.getByRole('button', {name: 'Press'}).first()
  const {x, y} = await restingPlace(button)
  const {touch} = await useFinger(page)
  await touch('touchStart', {x: x + 10, y: y + 10})
  await touch('touchMove', {x: x - 40, y: y + 10}, 50)
  await button.evaluate(element => element.remove())
  // Lifted beside the cards.
  await touch('touchMove', {x: x - 60, y: 5}, 100)
  await touch('touchEnd', {x: x - 60, y: 5}, 150)
  await restingPlace(page.getByText('First card'))

  await drag(page, -190)
  await drag(page, -190)
  await news(page, 'At rest: Third')
})
