import type {Page} from 'playwright-core'

import {personId} from '../../simulator/seed/people'
import {vehicleId as idOf} from '../../simulator/seed/vehicles'
import {control, journal, open, serviceBehind, useApplication} from './application'
import {openVehicleMenu} from './menu'

useApplication()

const vehicleId = idOf('commuter')
const stored = () => serviceBehind().data.vehicles.get(vehicleId)!

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', typeof name === 'string' ? {name, exact: true} : {name}).last()

/** Presses what opens or closes a screen. */
async function press(page: Page, name: string | RegExp) {
  await button(page, name).click()
}

async function openVehicle(tab: 'Renewals' | 'Insurance') {
  const page = await open({as: 'morgan'})
  await openVehicleMenu(page)
  await press(page, 'Vehicle Details')
  await page.getByRole('tab', {name: tab}).click()
  return page
}

const sent = async () => (await journal()).findLast(({method}) => method === 'PUT')!.body

test('a renewal is added, its reminder turned off, and the renewal deleted', async () => {
  const page = await openVehicle('Renewals')
  await press(page, 'Add Renewals')
  await press(page, /^Reminder/)
  await press(page, '1 day before')
  expect(await button(page, 'Add').isDisabled()).toBe(true)
  await page.getByPlaceholder('Renewal Name').fill('Toll tag')
  await press(page, 'Add')
  const lead = {active: true, lead_value: 1, lead_period: 'day'}
  await press(page, /^Toll tag/)
  expect(await sent()).toMatchObject({renewal: {name: 'Toll tag', ...lead}, reminder: lead})

  await press(page, 'Reminder 1 day before')
  await press(page, 'None')
  await page.getByPlaceholder('Renewal Name').fill('Toll pass')
  await press(page, 'Save')
  await press(page, /^Toll pass/)
  await button(page, 'Reminder None').waitFor()

  await control('rule', {method: 'DELETE', path: '*/reminder/*', status: 500, times: 1})
  const deleteRenewal = async () => {
    await press(page, 'Delete Renewal')
    await page.getByText('Delete “Toll pass”').waitFor()
    await press(page, 'Delete Renewal')
  }
  await deleteRenewal()
  await page.getByText('Unable to delete the renewal. Please try again.').waitFor()
  await press(page, 'OK')
  await button(page, 'Save').waitFor()
  await deleteRenewal()
  await button(page, 'Add Renewals').waitFor()
  expect(stored().reminders).toEqual({})
})

test('an insurance card is changed, deleted, and added with an own company and an Indian number', async () => {
  serviceBehind().data.users.get(personId('morgan'))!.account.locale = 'en-IN'
  // Written elsewhere, it is no number here, and yet keeps nobody from changing the rest.
  const agent_phone = '555-0177, ask for Priya'
  stored().insurance!.agent_phone = agent_phone
  const page = await openVehicle('Insurance')
  await press(page, 'Edit')
  await page.getByPlaceholder('#').fill('')
  await page.getByPlaceholder('#').pressSequentially(' GM 1 ')
  await press(page, 'Save')
  await page.getByText('GM 1', {exact: true}).waitFor()
  const company = 'Lakeshore Mutual'
  expect(await sent()).toMatchObject({company, policy_number: 'GM 1', agent_phone})

  await press(page, 'Edit')
  await press(page, 'Delete Insurance')
  await press(page, 'Delete Card')
  await press(page, 'Add Insurance')
  expect(stored()).not.toHaveProperty('insurance')
  await press(page, /^Company/)
  await press(page, 'Add Insurance Company')
  await page.getByPlaceholder('Name').last().fill('Ganga Motor Cover')
  await press(page, 'Add')
  await page.getByRole('searchbox').fill('motor')
  await press(page, 'Ganga Motor Cover')

  const contact = page.getByPlaceholder('Phone Number')
  await contact.pressSequentially('98765432')
  await contact.blur()
  await page.getByText('Mobile Number Invalid').waitFor()
  await press(page, 'OK')
  expect(await button(page, 'Add').isDisabled()).toBe(true)
  await contact.press('End')
  await contact.pressSequentially('10')
  await press(page, 'Add')
  // The form, which names the company too, has gone.
  await button(page, 'Edit').waitFor()
  await page.getByText('Ganga Motor Cover').first().waitFor()
  const card = await sent()
  expect(card).toMatchObject({company: 'Ganga Motor Cover', agent_phone: '+91 98765 43210'})
  expect(card).not.toHaveProperty('policy_number')
})

test('a form with an unfinished phone number can be closed', async () => {
  const page = await openVehicle('Insurance')
  await button(page, '+1 312-555-0177').waitFor()
  await press(page, 'Edit')
  await page.getByPlaceholder('Phone Number').fill('312')
  // However long the press takes, it comes before an alert.
  await button(page, 'Cancel').click({delay: 600})
  await page.getByText('Edit Insurance').waitFor({state: 'detached'})
  await press(page, 'Edit')
  expect(await page.getByRole('alertdialog').count()).toBe(0)
})

test('a viewer of a vehicle sees its renewals, cannot change them, and reads which date is missing', async () => {
  const renewal = {
    ...{name: 'City sticker', active: true, lead_value: 2, lead_period: 'week'},
    event_at: '2034-03-01T12:00:00.000Z',
  }
  await control('vehicle', {
    id: vehicleId,
    patch: [{op: 'add', path: '/reminders', value: {'00ff': renewal}}],
    role: {user: 'morgan@quorvel.example', role: 'viewer'},
  })
  const page = await openVehicle('Renewals')
  await press(page, /^City sticker/)
  await page.getByText('2 weeks before').waitFor()
  await page.getByText('Not Provided').last().waitFor()
  expect(await page.getByRole('textbox').count()).toBe(0)
  expect(await page.getByRole('button', {name: /^(Save|Delete Renewal)$/}).count()).toBe(0)
})
