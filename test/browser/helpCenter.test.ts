import type {Page} from 'playwright-core'

import {control, open, useApplication} from './application'

useApplication()

const press = (page: Page, name: string | RegExp) => page.getByRole('button', {name}).last().click()

test('what was closed can be read again, until it is followed', async () => {
  await control('notice', {subject: 'Outage', text: 'Trips arrive late.'})
  const message = {title: 'Payment failed', body: 'Check your card', href: '/payment-failure'}
  await control('banner', {user: 'morgan@quorvel.example', message})
  const page = await open({as: 'morgan'})
  await press(page, 'DISMISS')
  await press(page, 'Close')
  const banner = page.getByRole('button', {name: 'Check your card'})
  await banner.waitFor({state: 'detached'})

  await press(page, /^Menu$/)
  await page.getByText('Trips arrive late.').waitFor()
  await page.getByRole('group', {name: 'Messages'}).press('ArrowRight')
  await banner.click()
  await page.getByTestId('MyQuorvelAccountScreen').waitFor()
  await banner.waitFor({state: 'detached'})
})

test('whoever signs out is asked first', async () => {
  const page = await open({as: 'morgan'})
  await press(page, /^Menu$/)
  await page.getByText('Morgan Reyes').waitFor()
  await press(page, 'Log Out')
  await press(page, 'Cancel')
  await page.getByText('Morgan Reyes').waitFor()

  await press(page, 'Log Out')
  await press(page, 'Log Out')
  await page.getByTestId('AuthenticationScreen').waitFor()
  expect(await page.getByTestId('HelpCenterScreen').count()).toBe(0)
})
