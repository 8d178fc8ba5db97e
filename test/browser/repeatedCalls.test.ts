import type {Page} from 'playwright-core'

import {VINS} from '../../simulator/seed/devices'
import {PEOPLE, personId} from '../../simulator/seed/people'
import {isPassword} from '../../simulator/service/passwords'
import {journal, open, serviceBehind, useApplication} from './application'
import {openMenu} from './menu'

useApplication()

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', typeof name === 'string' ? {name, exact: true} : {name}).last()
const field = (page: Page, name: string) => page.getByRole('textbox', {name})
const reached = (page: Page, screen: string) => page.getByTestId(screen).waitFor()

/** Sends the next call twice, as browsers do by themselves when a connection that they have used before breaks. */
const sendTwice = (page: Page, path: string) =>
  page.route(
    ({pathname}) => pathname.endsWith(path),
    async route => {
      await route.fetch()
      await route.continue()
    },
    {times: 1},
  )

/** How the service has answered each call. */
const answers = async (path: string) =>
  (await journal())
    .filter(call => call.method === 'POST' && call.path === path)
    .map(({status}) => status)

test('what the browser has sent twice by itself is not told as refused', async () => {
  const page = await open()
  await field(page, 'Enter First Name').fill('Kim')
  await field(page, 'Enter Last Name').fill('Doe')
  await field(page, 'Enter email address').fill('kim@quorvel.example')
  await page.getByPlaceholder('Create Password', {exact: true}).fill('kims-password')
  await sendTwice(page, '/useraccounts')
  await button(page, 'Create Account').click()
  await reached(page, 'NoVehiclesScreen')
  expect(await answers('/useraccounts')).toEqual([200, 409])

  await field(page, 'vehicle VIN').fill(VINS.decodable)
  await page.getByText('Match Found: 2021 Honda Accord').waitFor()
  await sendTwice(page, '/vehicles')
  await button(page, 'Next').click()
  await reached(page, 'AddVehicleDetailsScreen')
  expect(await answers('/vehicles')).toEqual([200, 409])
})

test('a password that the browser has changed twice by itself is changed', async () => {
  const page = await open({as: 'morgan'})
  await openMenu(page)
  await button(page, /^Morgan Reyes/).click()
  await button(page, 'Password').click()
  await page.getByPlaceholder('Current Password', {exact: true}).fill(PEOPLE.morgan.password)
  for (const name of ['New Password', 'Re-type Password']) {
    await page.getByPlaceholder(name, {exact: true}).fill('drive-slowly')
  }
  await sendTwice(page, '/useraccounts/changepassword')
  await button(page, 'Update').click()
  await page.getByTestId('PasswordScreen').waitFor({state: 'detached'})
  expect(await answers('/useraccounts/changepassword')).toEqual([200, 400])
  const {passwordHash} = serviceBehind().data.users.get(personId('morgan'))!
  expect(isPassword('drive-slowly', passwordHash!)).toBe(true)
})
