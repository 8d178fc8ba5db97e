import type {Page} from 'playwright-core'

import {personId} from '../../simulator/seed/people'
import {vehicleId as idOf} from '../../simulator/seed/vehicles'
import {answerAlert} from './answerAlert'
import {control, journal, open, useApplication} from './application'

useApplication()

const vehicleId = idOf('family')

const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last()

async function press(page: Page, name: string) {
  await button(page, name).click()
}

/** Shows who has a vehicle that is shared with Lena, and soon with Robin. */
async function openSharing() {
  const page = await open({as: 'morgan', href: '/?tour=1'})
  await page.waitForFunction(() => tourGuide && tourGuide.listOpen().length > 1)
  const opening = {name: 'ShareVehicleScreen', inputs: {vehicleId}, isModal: true, callbacks: []}
  await page.evaluate(given => tourGuide!.open(given), opening)
  await page.getByText('robin@example.com').waitFor()
  return page
}

const person = (page: Page, email: string, ...words: string[]) =>
  page.getByRole('button', {name: [email, ...words].join(' ')})

const sent = async (method: string) =>
  (await journal())
    .filter(call => call.method === method && /^.(share|invitations)/.test(call.path))
    .map(({body}) => body)

test('a person with an account gets the vehicle, and one without gets an invitation', async () => {
  const page = await openSharing()
  await press(page, 'Add User')
  const email = page.getByRole('textbox', {name: 'Email'})
  await button(page, 'Copy my Alert Settings').click()
  await email.fill('noor@')
  expect(await button(page, 'Add').isDisabled()).toBe(true)
  await email.fill(' noor@quorvel.example ')
  await control('rule', {method: 'POST', path: '/share', status: 500, times: 1})
  await press(page, 'Add')
  await page.getByText('Unable to share the Vehicle. Please try again.').waitFor()
  await press(page, 'OK')
  await press(page, 'Add')
  await person(page, 'noor@quorvel.example', 'Viewer').waitFor()
  const invitation = {
    vehicleId,
    email: 'noor@quorvel.example',
    vehicleName: 'Family Bus',
    role: 'viewer',
    shouldCloneAlertSettings: true,
  }
  expect(await sent('POST')).toEqual([invitation, invitation])

  await press(page, 'Add User')
  await page.getByRole('textbox', {name: 'Email'}).fill('pat@example.com')
  await button(page, 'Full Access').click()
  await press(page, 'Add')
  await person(page, 'pat@example.com', 'Full Access', 'PENDING').waitFor()
})

test('whoever was invited by mistake loses the vehicle when the address is corrected', async () => {
  const page = await openSharing()
  await press(page, 'Add User')
  const share = async (email: string) => {
    await page.getByRole('textbox', {name: 'Email'}).fill(email)
    await press(page, 'Add')
  }
  // The vehicle is shared, but neither the answer arrives nor anything that would show it.
  await control('rule', {method: 'GET', path: '*/sharing', status: 503})
  await control('rule', {method: 'POST', path: '/share', lost: true, times: 1})
  await share('noor@quorvel.example')
  await answerAlert(page, 'Unable to share the Vehicle. Please try again.', 'OK')

  await control('rule', {method: 'GET', path: '*/sharing'})
  await control('rule', {method: 'DELETE', path: '/share', status: 500, times: 1})
  await share('sam@quorvel.example')
  await answerAlert(page, 'noor@quorvel.example may still have access.', 'OK')
  await press(page, 'Add')
  await person(page, 'sam@quorvel.example', 'Viewer').waitFor()
  expect(await person(page, 'noor@quorvel.example', 'Viewer').count()).toBe(0)
})

test('the owner changes what others may do, and takes the vehicle away from them', async () => {
  const page = await openSharing()
  const lena = {sharedUserId: personId('lena'), vehicleId}
  await person(page, 'lena@quorvel.example', 'Full Access').click()
  await page.getByRole('heading', {name: 'Lena Vogt'}).waitFor()
  await page.reload()
  await page.getByRole('heading', {name: 'Lena Vogt'}).waitFor()
  await button(page, 'View Only').click()
  await control('rule', {method: 'PUT', path: '/share', status: 500, times: 1})
  await press(page, 'Save')
  await page.getByText('Unable to update role for Lena Vogt, please try again.').waitFor()
  await press(page, 'OK')
  await press(page, 'Save')
  await person(page, 'lena@quorvel.example', 'Viewer').click()
  expect(await sent('PUT')).toEqual([0, 1].map(() => ({...lena, role: 'viewer'})))
  await press(page, 'Remove Access')
  await press(page, 'Delete')
  await page.getByText('lena@quorvel.example').first().waitFor({state: 'detached'})

  await person(page, 'robin@example.com', 'Viewer', 'PENDING').click()
  await press(page, 'Cancel Invitation')
  await press(page, 'Yes, cancel it')
  await page.getByText('currently not being shared').waitFor()
})

test('a user can give up a vehicle that was shared with him', async () => {
  const page = await open({as: 'morgan', href: '/?tour=1'})
  await page.waitForFunction(() => tourGuide && tourGuide.listOpen().length > 1)
  const inputs = {vehicleId: idOf('shared')}
  const opening = {name: 'VehicleScreen', inputs, isModal: false, callbacks: []}
  await page.evaluate(given => tourGuide!.open(given), opening)
  await press(page, 'Unlink')
  await page.getByRole('alertdialog').getByRole('button', {name: 'Unlink'}).click()
  await page.getByTestId('VehicleScreen').waitFor({state: 'detached'})
  expect(await sent('DELETE')).toEqual([{...inputs, userId: personId('morgan')}])
  await press(page, 'Search vehicles')
  await page.getByText('Grey Import').last().waitFor()
  await page.getByText("Lena's Wagon").first().waitFor({state: 'detached'})
})
