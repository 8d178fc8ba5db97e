/*
 * Drives the account pages in a real browser and checks both ends: what the page shows, and what
 * the service behind it has stored or received. Each test opens a page from the menu as Morgan.
 * Several let the service fail one request, or change its data directly as another phone would.
 * The journal of requests then tells what was sent and how often.
 */
import type {Page} from 'playwright-core'

import {PEOPLE, personId} from '../../simulator/seed/people'
import {isPassword} from '../../simulator/service/passwords'
import {control, journal, open, serviceBehind, useApplication, type Visit} from './application'
import {holdBack} from './holdBack'
import {openMenu} from './menu'
import {returnTo} from './returnTo'
import {eventually, restingPlace} from './waiting'

useApplication()

/**
 * Looked up anew at each call, so that a test sees the record as it is after the request it has
 * waited for.
 */
const morgan = () => serviceBehind().data.users.get(personId('morgan'))!

/**
 * A text must be the whole name, so 'Permanently Delete' does not find 'Hold to Permanently
 * Delete'; a pattern may match a part. Of several matches the last in the document is taken.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', typeof name === 'string' ? {name, exact: true} : {name}).last()

async function press(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) {
    await button(page, name).click()
  }
}

async function openFromMenu(row: RegExp, visit: Visit = {}) {
  const page = await open({as: 'morgan', ...visit})
  await openMenu(page)
  await press(page, row)
  return page
}

/**
 * The bodies of the requests that change the account. Those that the service was told to fail are
 * among them, so a failed save and its repetition count as two.
 */
const changes = async () =>
  (await journal()).flatMap(({method, path, body}) =>
    method === 'PATCH' && path === '/useraccounts' ? [body] : [],
  )

test('a phone number is saved when the user leaves it, and never put back over a newer one', async () => {
  const page = await openFromMenu(/^Morgan Reyes/)
  const field = page.getByPlaceholder('Not Provided')
  await field.fill('312 555')
  // The press must not reach the alert, however long it takes.
  await button(page, 'Back').click({delay: 500})
  await page.getByText('Mobile Number Invalid').waitFor()
  await press(page, 'OK', /^Morgan Reyes/)

  // The rule holds for one request, so the next attempt to save succeeds.
  await control('rule', {method: 'PATCH', path: '/useraccounts', status: 500, times: 1})
  await field.fill('')
  await field.pressSequentially('3125550199')
  await field.blur()
  await page.getByText('Unable to save. Please try again.').waitFor()
  await press(page, 'OK')
  // Enters and leaves the field without typing. After a failure this must send the number again;
  // once a newer number is known, it must send nothing.
  const leave = async () => {
    await field.click()
    await field.blur()
  }
  // Listening starts before the field is left, as a quick answer could otherwise be missed.
  const saved = page.waitForResponse(answer => answer.request().method() === 'PATCH')
  await leave()
  await saved
  const addition = {op: 'add', path: '/phoneNumber', value: '+1 312-555-0199'}
  // One addition failed and one was repeated, both with the typed 3125550199 written as +1
  // 312-555-0199.
  expect(await changes()).toEqual([[addition], [addition]])
  expect(morgan().account.phoneNumber).toBe(addition.value)

  // The user changes the number on another phone. This one notices when he returns from another page.
  const {account} = morgan()
  account.phoneNumber = '+1 312-555-0111'
  // The page shows this address too, so its appearance below tells that the changed account has
  // arrived.
  account.localUser = {...account.localUser, email: 'morgan@elsewhere.example'}
  await press(page, 'Password')
  await page.getByTestId('PasswordScreen').waitFor()
  const sendAccount = await holdBack(page, '**/useraccounts?*')
  await press(page, 'Back')
  // The field is left once while the newer account is held back, and once more after it has
  // arrived. Neither may send the old number.
  await leave()
  sendAccount()
  await page.getByText('morgan@elsewhere.example').last().waitFor()
  await leave()
  await field.fill('')
  await field.blur()
  // Behind the two additions there is just the removal: an emptied field removes the number
  // instead of saving an empty text.
  await eventually(async () =>
    expect((await changes()).slice(2)).toEqual([[{op: 'remove', path: '/phoneNumber'}]]),
  )
})

test('changing the password takes the old one, and the new one twice', async () => {
  const page = await openFromMenu(/^Morgan Reyes/)
  await press(page, 'Password')
  const type = async (...texts: string[]) => {
    for (const [index, name] of ['Current Password', 'New Password', 'Re-type Password'].entries())
      await page.getByPlaceholder(name, {exact: true}).fill(texts[index]!)
  }
  expect(await button(page, 'Update').isDisabled()).toBe(true)
  // Both complaints must appear at once: 'shorter' has seven characters, one too few, and
  // 'different' is not its repetition.
  await type('wrong', 'shorter', 'different')
  await press(page, 'Update')
  await page.getByText('Password must be at least 8 characters.').waitFor()
  await page.getByText('New passwords do not match.').waitFor()

  await type('wrong', 'drive-safer', 'drive-safer')
  await press(page, 'Update')
  await page.getByText('Please check your current password').waitFor()
  await press(page, 'OK')
  // Only the wrong field is filled again, so the new password must have outlived the failure.
  // Enter has to do the same as Update.
  await page.getByPlaceholder('Current Password', {exact: true}).fill(PEOPLE.morgan.password)
  await page.getByPlaceholder('Re-type Password').press('Enter')
  await page.getByTestId('PasswordScreen').waitFor({state: 'detached'})
  expect(isPassword('drive-safer', morgan().passwordHash!)).toBe(true)
})

test('units are saved together, and only those that were changed', async () => {
  const page = await openFromMenu(/^Units/)
  const save = button(page, 'Save')
  // Another phone has changed the account, which is noticed when the user comes back.
  morgan().account.preferredUnits = 'metric'
  await control('session', {user: morgan().email, changeChecksum: true})
  await returnTo(page)
  // Waits until the page has taken over the other phone's choice, before anything is chosen here.
  await button(page, /^Metric/)
    .and(page.locator('[aria-pressed=true]'))
    .waitFor()
  // Choosing another unit and then the first one again leaves nothing to save.
  await press(page, 'km/L', 'MPG')
  expect(await save.isDisabled()).toBe(true)
  await press(page, 'L/100km')
  await control('rule', {method: 'PATCH', path: '/useraccounts', status: 500, times: 1})
  await press(page, 'Save')
  await page.getByText('Unable to change your units at this time').waitFor()
  await press(page, 'OK', 'Save')
  await page.getByTestId('UnitsScreen').waitFor({state: 'detached'})
  // The metric system came from the other phone, so it is not sent along with the fuel economy
  // chosen here.
  expect((await changes()).at(-1)).toEqual([
    {op: 'add', path: '/preferredFuelEconomyUnits', value: 'l100km'},
  ])
})

test.each(['ios', 'android'] as const)('the appearance is chosen on %s', async os => {
  const page = await openFromMenu(/^Appearance/, {os})
  const text = page.getByText('Choose if you prefer')
  const readColour = () => text.evaluate(element => getComputedStyle(element).color)
  const dark = 'rgb(255, 255, 255)'
  expect(await readColour()).not.toBe(dark)
  await press(page, 'Dark')
  // On Android the choice is confirmed with Continue, which closes the page, so it is opened again
  // to look at the pressed button.
  if (os === 'android') {
    await press(page, 'Continue')
    await page.getByTestId('ThemeScreen').waitFor({state: 'detached'})
    await openMenu(page)
    await press(page, /^Appearance/)
  }
  await button(page, 'Dark').and(page.locator('[aria-pressed=true]')).waitFor()
  await eventually(async () => expect(await readColour()).toBe(dark))
})

test('an account is deleted by holding, typing and pressing, once', async () => {
  const page = await openFromMenu(/^Morgan Reyes/)
  await press(page, 'Delete Account')
  const hold = button(page, 'Hold to Permanently Delete')
  // A mere click must not count as holding: the button still has to be there for the real press
  // below.
  await hold.evaluate((element: HTMLElement) => element.click())
  await restingPlace(hold)
  await hold.hover()
  const start = Date.now()
  await page.mouse.down()
  const field = page.getByRole('textbox', {name: 'Type DELETE to proceed.'})
  await field.waitFor()
  // The clock starts before the mouse goes down, so a field that appears too early cannot pass.
  expect(Date.now() - start).toBeGreaterThan(1900)
  await page.mouse.up()

  const permanently = button(page, 'Permanently Delete')
  await field.fill('delete')
  await page.getByText('Make sure you type in UPPERCASE.').waitFor()
  expect(await permanently.isDisabled()).toBe(true)
  await field.fill('DELETE')
  await control('rule', {method: 'DELETE', path: '/useraccounts/*', status: 500, times: 1})
  await permanently.click()
  await page.getByText('Something went wrong, please try again.').waitFor()
  await press(page, 'OK')
  // Three clicks within one call leave no pause between them in which a test step could wait for
  // the page.
  await permanently.evaluate((element: HTMLElement) => {
    for (let presses = 0; presses < 3; presses++) element.click()
  })
  await page.getByTestId('AuthenticationScreen').waitFor()
  expect(morgan().isDeleted).toBe(true)
  // One request failed and one succeeded, so the three clicks sent a single one.
  expect((await journal()).filter(({method}) => method === 'DELETE')).toHaveLength(2)
})

test('the menu leads to the news of the release, and sends debugging information', async () => {
  const page = await openFromMenu(/What's New$/)
  await press(page, 'Learn More')
  await page.getByText('Display NWS Areas').waitFor()
  // The first two presses leave the news again, to reach the row with the version.
  await press(page, 'Close', 'Back', /^Version/, 'Send Debugging Information')
  await page.getByText('Thank you for helping us make Quorvel better!').waitFor()
})
