/*
 * Drives the application by keyboard in a real browser and checks where the focus lands, what is
 * told to screen readers and which parts are out of reach. An element counts as out of reach when
 * it or an ancestor is marked inert. The tests open a page of their own, act on it and then wait
 * for the outcome, since focus and inertness often follow a movement or an answer from the service
 * only after a moment. The helpers focusIn and focused express the two ways of asking for the
 * focus: by name inside the page, or as a locator that can be combined with others.
 */
import type {Page} from 'playwright-core'

import {vehicleId} from '../../simulator/seed/vehicles'
import {control, dropRules, open, useApplication} from './application'
import {openMenu} from './menu'
import {eventually, restingPlace} from './waiting'

useApplication()

/**
 * The function runs inside the page and is repeated until it returns true, so a focus that arrives
 * late still counts. An aria-label takes precedence over the text. A focused element in an inert
 * part is rejected even if its name matches.
 */
const focusIn = (page: Page, name: string) =>
  page.waitForFunction(expected => {
    const focused = document.activeElement
    const found = focused?.getAttribute('aria-label') ?? focused?.textContent
    return found === expected && !focused?.closest('[inert]')
  }, name)

test('a change of vehicle is announced to screen readers, and moves the focus', async () => {
  const page = await open({as: 'morgan'})
  const trips = page.getByRole('button', {name: 'Trips', exact: true}).first()
  await restingPlace(trips)
  await trips.focus()
  await trips.hover()
  await page.mouse.wheel(200, 0)
  // The live region only has to be in the document; by default waitFor would also demand that it
  // be visible.
  await page.locator('[aria-live=polite]', {hasText: 'Family Bus'}).waitFor({state: 'attached'})
  // More than one button bears this name, so the name alone would not show that the focus has
  // moved on. The check for inert parts in focusIn makes the difference.
  await focusIn(page, 'Trips')
})

test('the keyboard leads to no vehicle on the map that is out of sight', async () => {
  const page = await open({as: 'morgan'})
  const car = page.locator('canvas ~ div [aria-label="Blue Comet"]')
  const isOutOfReach = () => car.evaluate(element => element.closest('[inert]') !== null)
  const place = await restingPlace(car)
  // 844 is the height of the window: the car has to start in sight for the rest to prove anything.
  expect(place.bottom).toBeLessThan(844)
  await eventually(async () => expect(await isOutOfReach()).toBe(false))
  // How far the map flies on when it is let go depends on how fast it was.
  while ((await restingPlace(car)).top < 844) {
    // Each round pulls the map down by 280 pixels. If nothing moved beyond the drag, a car with
    // its top at 400 would be at 680 after one round and at 960, below the window, after two.
    await page.mouse.move(200, 200)
    await page.mouse.down()
    await page.mouse.move(200, 480, {steps: 5})
    await page.mouse.up()
  }
  await eventually(async () => expect(await isOutOfReach()).toBe(true))
})

test('an error belongs to its field, and the focus returns there after an alert', async () => {
  const page = await open()
  await page.getByRole('button', {name: 'Sign in', exact: true}).click()
  const password = page.getByPlaceholder('Password', {exact: true})
  await password.press('Enter')
  await eventually(async () => {
    // Until the field refers to its error, the text is undefined and the expectation fails, which
    // makes eventually try again. The attribute is looked up as a single id.
    const described = await password.evaluate(field => {
      const ids = field.getAttribute('aria-describedby') ?? ''
      return document.getElementById(ids)?.textContent
    })
    expect(described).toMatch(/password/i)
  })

  await page.getByRole('textbox', {name: 'Enter email address'}).fill('morgan@quorvel.example')
  await password.fill('wrong')
  await password.press('Enter')
  await page.getByRole('alertdialog').getByRole('button').first().press('Enter')
  await page.getByRole('alertdialog').waitFor({state: 'detached'})
  // The handle stands for the very node in the page, so the comparison is by identity and another
  // field with the same placeholder would not do.
  await page.waitForFunction(
    field => document.activeElement === field,
    await password.elementHandle(),
  )
})

/**
 * Combined with and(), it demands that the element itself has the focus; followed by getByRole(),
 * it searches inside the focused element.
 */
const focused = (page: Page) => page.locator(':focus')

test('each form of the sign-in screen has its name, and takes the focus from the other', async () => {
  const page = await open()
  await page.getByRole('button', {name: 'Sign in', exact: true}).press('Enter')
  await page.getByRole('main', {name: 'Sign In'}).and(focused(page)).waitFor()
  await page.getByRole('button', {name: 'Create Account'}).press('Enter')
  await page.getByRole('main', {name: 'Create Account'}).and(focused(page)).waitFor()
  expect(await page.title()).toMatch(/^Create Account/)
})

test('the pages of the announcement hand the focus to each other', async () => {
  const page = await open({as: 'morgan', showsWhatsNew: true})
  const link = page.getByRole('button', {name: /^Receive NWS Alerts/})
  await link.press('Enter')
  // The focus lies on something that contains the button, not on the button itself.
  await focused(page).getByRole('button', {name: 'Back'}).press('Enter')
  await link.and(focused(page)).waitFor()
})

test('what replaces the pressed button has the focus', async () => {
  // After a failure that may pass, the application would try again by itself.
  await control('rule', {path: '*/careevents', status: 400})
  const page = await open({as: 'morgan', href: `/${vehicleId('commuter')}/care`})
  const retry = page.getByRole('button', {name: 'Try Again'})
  await retry.waitFor()
  // The rule goes only after the failure has been shown, and before the press, which would
  // otherwise meet the same refusal.
  await dropRules()
  await retry.press('Enter')
  await focused(page)
    .getByRole('button', {name: /Brake inspection/})
    .waitFor()
})

test('a long text is read out and copied as a whole', async () => {
  const page = await open({as: 'morgan'})
  await openMenu(page)
  const account = page.getByRole('button', {name: 'Morgan Reyes morgan@quorvel.example Profile'})
  const copied = await account.evaluate(element => {
    getSelection()?.selectAllChildren(element)
    return getSelection()?.toString()
  })
  // With the m flag, ^ and $ match at line breaks, so the address has to fill a line of its own,
  // unshortened.
  expect(copied).toMatch(/^morgan@quorvel\.example$/m)
})

test.each([
  ['Escape', (page: Page) => page.keyboard.press('Escape')],
  [
    'Back',
    async (page: Page) => {
      // A page that nobody has touched has no history of its own.
      await page.getByText('Display NWS Areas').click()
      await page.goBack()
    },
  ],
])('%s closes the announcement, and nothing below it', async (_name, leave) => {
  const page = await open({as: 'morgan', showsWhatsNew: true})
  await page.getByText('Display NWS Areas').waitFor()
  await leave(page)
  await page.getByText('Display NWS Areas').waitFor({state: 'detached'})
  // A press on the screen underneath shows that it is still there and can be used again.
  await page.getByRole('button', {name: 'Trips', exact: true}).first().click()
  await page.waitForFunction(() => localStorage.getItem('whatsNew')?.includes('weather'))
})

test('the keyboard leads to nothing on the map while the trips lie over it', async () => {
  const page = await open({as: 'morgan'})
  await page.getByRole('button', {name: 'Trips', exact: true}).first().click()
  const settings = page.getByLabel('Map settings')
  const isInReach = () => settings.evaluate(element => element.closest('[inert]') === null)
  const sheet = page.getByRole('region', {name: 'Trip Timeline'})
  await restingPlace(sheet)
  // Lying at rest, the sheet leaves the settings in reach. Only the scroll below draws it over
  // them, and Escape takes it back.
  expect(await isInReach()).toBe(true)
  await sheet.hover()
  await page.mouse.wheel(0, 200)
  await eventually(async () => expect(await isInReach()).toBe(false))
  await page.keyboard.press('Escape')
  await eventually(async () => expect(await isInReach()).toBe(true))
})
