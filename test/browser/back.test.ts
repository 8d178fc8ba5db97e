import type {Page} from 'playwright-core'

import {open, useApplication} from './application'
import {useFinger} from './hands'
import {restingPlace} from './waiting'

useApplication()

const button = (page: Page, name: string) =>
  page.getByRole('button', {name, exact: true}).and(page.locator(':not([inert] *)')).first()

/** Presses Back in the first frame in which the sheet is there. A test that looks from outside would be late. */
const pressBackWithSheet = (page: Page, name: string) =>
  page.evaluate(
    label =>
      new Promise<void>(resolve => {
        const look = () => {
          if (!document.querySelector(`section[aria-label="${label}"]`)) {
            return void requestAnimationFrame(look)
          }
          history.back()
          resolve()
        }
        look()
      }),
    name,
  )

test('Back closes the Trip Timeline in the first frame in which it is there', async () => {
  const page = await open({as: 'morgan', motion: true})
  const timeline = page.getByRole('region', {name: 'Trip Timeline'})
  await button(page, 'Trips').waitFor()
  const hasPressed = pressBackWithSheet(page, 'Trip Timeline')
  await button(page, 'Trips').click()
  await hasPressed
  await timeline.waitFor({state: 'detached'})
  await button(page, 'Trips').click()
  await timeline.waitFor()
})

test('a card that closes while a finger holds it is gone, and leaves the map in reach', async () => {
  const page = await open({as: 'morgan', motion: true})
  await button(page, 'Map settings').click()
  const card = page.getByRole('dialog', {name: 'Map Settings'})
  const {x, y} = await restingPlace(card.getByRole('region'))
  const {touch} = await useFinger(page)
  await touch('touchStart', {x: x + 50, y: y + 10})
  await touch('touchMove', {x: x + 50, y: y + 40}, 50)
  await page.goBack()
  await touch('touchMove', {x: x + 50, y: y + 30}, 200)
  await touch('touchEnd', [], 250)
  await card.waitFor({state: 'detached'})
  await button(page, 'Map settings').click()
})

test('two presses of Back on a busy page close two things, and the next one closes another', async () => {
  const page = await open({as: 'morgan'})
  await button(page, 'Trips').click()
  const trips = page.getByRole('region', {name: 'Trip Timeline'})
  const trip = trips.getByRole('button', {name: /^[\d.]+ mi.*M to /}).last()
  await trip.click()
  await trips.getByRole('button', {name: /M to /, pressed: true}).click()
  await page.getByRole('region', {name: 'Trip Details'}).waitFor()

  const browser = await page.context().newCDPSession(page)
  /** Like the browser's button, which does not wait for the page. */
  async function pressBack() {
    const {currentIndex, entries} = await browser.send('Page.getNavigationHistory')
    await browser.send('Page.navigateToHistoryEntry', {entryId: entries[currentIndex - 1]!.id})
  }
  const isFree = page.evaluate(() => {
    const end = performance.now() + 1000
    while (performance.now() < end);
  })
  await pressBack()
  await pressBack()
  await isFree
  await trips.waitFor({state: 'detached'})

  await button(page, 'Care').click()
  await page.getByTestId('CareScreen').waitFor()
  await page.goBack()
  await button(page, 'Trips').click()
})
