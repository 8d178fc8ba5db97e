/*
 * Checks that the browser's address, history and titles follow the vehicle and the screen that are
 * shown. The tests move with the application's own buttons, then with back, forward, reload or a
 * typed address, and wait for what must appear.
 */
import type {Page} from 'playwright-core'

import {address, open, useApplication} from './application'
import {eventually} from './waiting'

useApplication()

/** On the card of the vehicle that is shown. */
const card = (page: Page, name: string) =>
  page
    .getByRole('region', {name: 'Vehicles'})
    .getByRole('button', {name, exact: true})
    .and(page.locator(':not([inert] *)'))

const showNextVehicle = (page: Page) =>
  page.getByRole('group', {name: 'Vehicles'}).press('ArrowRight')

test('back and forward lead through the vehicles and screens that were shown, also after a reload', async () => {
  const page = await open({as: 'morgan'})
  await card(page, 'Blue Comet').waitFor()
  await showNextVehicle(page)
  await card(page, 'Family Bus').waitFor()
  await page.getByRole('button', {name: 'Search vehicles'}).click()
  await page.getByTestId('GarageScreen').waitFor()

  // The history now holds Blue Comet, Family Bus and the garage. The reload empties the page's
  // memory, so going back works only with what the browser has kept.
  await page.reload()
  await page.getByTestId('GarageScreen').waitFor()
  await page.goBack()
  await card(page, 'Family Bus').waitFor()
  await page.goBack()
  await card(page, 'Blue Comet').waitFor()
  await page.reload()
  await card(page, 'Blue Comet').waitFor()
  await page.goForward()
  await card(page, 'Family Bus').waitFor()
  await page.goForward()
  await page.getByTestId('GarageScreen').waitFor()
})

test('the tab and each entry of its history are called after what is shown', async () => {
  const page = await open({as: 'morgan'})
  await card(page, 'Blue Comet').waitFor()
  await showNextVehicle(page)
  await card(page, 'Family Bus').waitFor()
  await card(page, 'Care').click()
  await page.getByRole('main', {name: 'Family Bus Care'}).waitFor()
  // A page cannot read the titles of its other history entries, so the browser is asked through
  // its DevTools protocol, which Playwright offers for Chromium only.
  const browser = await page.context().newCDPSession(page)
  await eventually(async () => {
    const {entries} = await browser.send('Page.getNavigationHistory')
    expect(entries.slice(-3).map(({title}) => title)).toEqual([
      expect.stringMatching(/^\(\d+\) Blue Comet – Quorvel$/),
      expect.stringMatching(/^\(\d+\) Family Bus – Quorvel$/),
      expect.stringMatching(/^\(\d+\) Family Bus Care – Quorvel$/),
    ])
  })
})

test('a followed link is not followed again, and its address opens the same for others', async () => {
  const page = await open({as: 'morgan'})
  await card(page, 'Blue Comet').waitFor()
  const {pathname} = new URL(page.url())
  await page.goto(address(pathname.replace('home', 'care')))
  await page.getByTestId('CareScreen').waitFor()
  expect(new URL(page.url()).pathname).toBe(pathname.replace('home', 'care'))
  await page.getByRole('button', {name: 'Back'}).click()
  await card(page, 'Blue Comet').waitFor()
  // Back at the vehicle's own address, a reload must not open the care screen from the link again.
  await page.waitForURL(address(pathname))
  await page.reload()
  await card(page, 'Blue Comet').waitFor()
  expect(await page.getByTestId('CareScreen').count()).toBe(0)
})

test('nothing that opens an account is written down, and back does not end a session', async () => {
  const page = await open({href: '/password-new?token=SECRET'})
  await page.getByTestId('ResetPasswordScreen').waitFor()
  await page.waitForURL(address('/'))
  // The token has to be gone from the entry's state as well as from the address.
  expect(await page.evaluate(() => JSON.stringify(history.state))).not.toContain('SECRET')
  await page.reload()
  // Without the token, the reloaded page can only offer to request a new link.
  await page.getByTestId('RequestPasswordResetScreen').waitFor()
  expect(await page.getByTestId('ResetPasswordScreen').count()).toBe(0)

  const withoutVehicle = await open({as: 'noor'})
  await withoutVehicle.getByText('Enter your VIN').waitFor()
  // One step back must reach the blank page, so the application may not have put an entry of its
  // own in between.
  await withoutVehicle.goBack()
  await withoutVehicle.waitForURL('about:blank')
  await withoutVehicle.goto(address('/'))
  // The question for the VIN, instead of a login, shows that the session goes on.
  await withoutVehicle.getByText('Enter your VIN').waitFor()
})
