import type {Page} from 'playwright-core'

import {personId} from '../../simulator/seed/people'
import {vehicleId as idOf} from '../../simulator/seed/vehicles'
import {control, journal, open, serviceBehind, useApplication} from './application'
import {waitForNextPress} from './notificationSettings'

useApplication()

const vehicleId = idOf('pickup')

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', typeof name === 'string' ? {name, exact: true} : {name}).last()

/** Presses what opens or closes a screen. */
async function press(page: Page, name: string | RegExp) {
  await button(page, name).click()
  await waitForNextPress(page)
}

/** Shows the vehicle's page, which fetches the vehicle whenever the user comes back to it. */
async function openVehicle() {
  const page = await open({as: 'morgan', href: '/?tour=1'})
  await page.waitForFunction(() => tourGuide && tourGuide.listOpen().length > 1)
  await openOver(page, 'VehicleScreen', {}, false)
  return page
}

async function openOver(page: Page, name: string, inputs: object = {}, isModal = true) {
  const opening = {name, inputs: {vehicleId, ...inputs}, isModal, callbacks: []}
  await page.evaluate(given => tourGuide!.open(given), opening)
  await waitForNextPress(page)
}

/** Waits until the page below knows what was saved. */
async function save(page: Page, name: 'Add' | 'Save') {
  const fetched = page.waitForResponse(answer =>
    answer.url().includes(`/vehicles/${vehicleId}?reverseGeocodeAddress`),
  )
  await button(page, name).click()
  await fetched
  await waitForNextPress(page)
}

const sent = async () => (await journal()).findLast(({method}) => method === 'PUT')!

test('a renewal is added, its reminder turned off, and the renewal deleted', async () => {
  const page = await openVehicle()
  await openOver(page, 'AddRenewalScreen')
  await press(page, /^Reminder/)
  await press(page, '1 day before')
  expect(await button(page, 'Add').isDisabled()).toBe(true)
  await page.getByPlaceholder('Renewal Name').fill('Toll tag')
  await save(page, 'Add')
  const {path, body} = await sent()
  const lead = {active: true, lead_value: 1, lead_period: 'day'}
  expect(body).toMatchObject({renewal: {name: 'Toll tag', ...lead}, reminder: lead})

  const renewalId = path.slice(-4)
  const edit = () => openOver(page, 'EditRenewalScreen', {renewalId})
  await edit()
  await press(page, 'Reminder 1 day before')
  await press(page, 'None')
  await save(page, 'Save')
  await edit()
  await button(page, 'Reminder None').waitFor()

  await control('rule', {method: 'DELETE', path: '*/reminder/*', status: 500, times: 1})
  const deleteRenewal = async () => {
    await press(page, 'Delete Renewal')
    await page.getByText('Delete “Toll tag”').waitFor()
    await press(page, 'Delete Renewal')
  }
  await deleteRenewal()
  await page.getByText('Unable to delete the renewal. Please try again.').waitFor()
  await press(page, 'OK')
  await button(page, 'Save').waitFor()
  await deleteRenewal()
  await page.getByText('Edit Renewal').waitFor({state: 'detached'})
  expect(serviceBehind().data.vehicles.get(vehicleId)?.reminders).not.toHaveProperty(renewalId)
})

test('an insurance card is added with a company and a number from elsewhere, changed and deleted', async () => {
  serviceBehind().data.users.get(personId('morgan'))!.account.locale = 'en-IN'
  const page = await openVehicle()
  await openOver(page, 'AddInsuranceScreen')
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
  await save(page, 'Add')
  const {body} = await sent()
  expect(body).toMatchObject({company: 'Ganga Motor Cover', agent_phone: '+91 98765 43210'})
  expect(body).not.toHaveProperty('policy_number')

  await openOver(page, 'EditInsuranceScreen')
  await page.getByPlaceholder('#').fill(' GM-1 ')
  await save(page, 'Save')
  expect((await sent()).body).toMatchObject({policy_number: 'GM-1'})

  await openOver(page, 'EditInsuranceScreen')
  await press(page, 'Delete Insurance')
  await press(page, 'Delete Card')
  await page.getByText('Edit Insurance').waitFor({state: 'detached'})
  expect(serviceBehind().data.vehicles.get(vehicleId)).not.toHaveProperty('insurance')
})

test('whoever may only look at a vehicle reads its renewals and insurance', async () => {
  const role = {user: 'morgan@quorvel.example', role: 'viewer'}
  await control('vehicle', {id: vehicleId, patch: [], role})
  const page = await openVehicle()
  await openOver(page, 'EditRenewalScreen', {renewalId: '3c4d'})
  await page.getByRole('dialog').getByText('City sticker').waitFor()
  await page.getByText('2 weeks before').waitFor()
  expect(await page.getByRole('textbox').count()).toBe(0)
  expect(await page.getByRole('button', {name: /^(Save|Delete Renewal)$/}).count()).toBe(0)
  await press(page, 'Close')

  await openOver(page, 'EditInsuranceScreen')
  await page.getByText('Agent Contact').waitFor()
  expect(await page.getByRole('textbox').count()).toBe(0)
  expect(await page.getByRole('button', {name: /^(Save|Delete Insurance)$/}).count()).toBe(0)
})
