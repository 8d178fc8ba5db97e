/*
 * Opens the menu as a signed-in user and follows what it offers: messages that were closed before,
 * the sign-out, and web pages that open in a page of their own. Messages are planted in the
 * simulated service before the application starts, and the tests then go by what appears and what
 * disappears.
 */
import type {Page} from 'playwright-core'

import {answerAlert} from './answerAlert'
import {control, open, useApplication} from './application'
import {openMenu} from './menu'

useApplication()

/**
 * The name matches as a part and in either case, so `Dismiss` would also find `DISMISS`. The last
 * match is pressed.
 */
const press = (page: Page, name: string) => page.getByRole('button', {name}).last().click()

test('closed messages can be read in the menu until they are opened', async () => {
  await control('notice', {subject: 'Outage', text: 'Trips arrive late.'})
  const message = {title: 'Payment failed', body: 'Check your card', href: '/payment-failure'}
  await control('banner', {user: 'morgan@quorvel.example', message})
  const page = await open({as: 'morgan'})
  await press(page, 'DISMISS')
  await press(page, 'Close')
  const banner = page.getByRole('button', {name: 'Check your card'})
  await banner.waitFor({state: 'detached'})

  await openMenu(page)
  await page.getByText('Trips arrive late.').waitFor()
  // The group shows the messages side by side, and the key moves on from the notice to the banner.
  await page.getByRole('group', {name: 'Messages'}).press('ArrowRight')
  await banner.click()
  const form = page.frameLocator('iframe')
  await form.getByRole('button', {name: 'Pay again'}).click()
  await form.getByText('Thank you, the payment went through.').waitFor()
  await press(page, 'Dismiss')
  await page.getByText('Trips arrive late.').waitFor()
  // Opening the banner has used it up, while the notice, which was only read, is still there.
  await banner.waitFor({state: 'detached'})
})

test('a sign-out must be confirmed', async () => {
  const page = await open({as: 'morgan'})
  await openMenu(page)
  await page.getByText('Morgan Reyes').waitFor()
  await press(page, 'Log Out')
  // Cancelling must keep the session, so the name of the user is looked for again afterwards.
  await answerAlert(page, 'Are you sure?', 'Cancel')
  await page.getByText('Morgan Reyes').waitFor()

  await press(page, 'Log Out')
  await answerAlert(page, 'Are you sure?', 'Log Out')
  await page.getByTestId('AuthenticationScreen').waitFor()
  await page.getByTestId('HelpCenterScreen').waitFor({state: 'detached'})
})

test('the web pages for subscriptions and devices are opened with the session of the user', async () => {
  const page = await open({as: 'morgan'})
  await openMenu(page)
  const opened = async (name: string) => {
    // Waits from before the press, or a page that opens at once would be missed.
    const next = page.context().waitForEvent('page')
    await press(page, name)
    return next
  }
  await (await opened('Subscription')).getByText('morgan@quorvel.example').waitFor()
  await press(page, 'Additional Devices')
  await page.getByText('Additional devices can be purchased on Localhost.').waitFor()
  await (await opened('Proceed')).getByText('one plan covers all of it').waitFor()
})
