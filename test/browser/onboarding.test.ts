import {vehicleId} from '../../simulator/seed/vehicles'
import {control, open, useApplication} from './application'

useApplication()

const id = vehicleId('only')

test('a new device is led to its first drive, and helped when nothing is heard of it', async () => {
  await control('provisioning', {id, step: 'INITIAL'})
  const page = await open({as: 'sam'})
  const press = (name: string) => page.getByRole('button', {name, exact: true}).click()
  const see = (title: string) => page.getByRole('heading', {name: title, exact: true}).waitFor()

  await press('Get Started')
  await see('Vehicle Preparation')
  await press('Back')
  await see('Install & Activate')
  await press('Get Started')
  await press('Okay, next step')
  await press('Okay, I have installed Quorvel')
  await see('Just Drive!')
  await press("I'll drive later")
  await see('Drive Pending')

  await control('rule', {method: 'PUT', path: '/device-provisioning/*', status: 500, times: 1})
  await press("I've Started Driving")
  await page.getByText("We couldn't quite progress you to the next step").waitFor()
  await press('OK')
  await see('Drive Pending')
  await press("I've Started Driving")
  await see('Listening for communication…')

  await control('drive', {vehicleId: id, action: 'pause'})
  await control('provisioning', {id, step: 'WAITING24'})
  await see('We haven’t heard from Quorvel, yet.')
  await press('Troubleshooting Steps ›')
  await control('provisioning', {id, step: 'HELP'})
  await see('Let’s check a few things')
  await press('Chat with us')
  await page.getByText(`[350457790900096 | ${id} | onb]`).waitFor()
  await press('Close')

  await control('drive', {vehicleId: id, action: 'start', intervalMs: 100})
  await see('Good News!')
  await press('Done')
  await page.getByRole('button', {name: 'Trips'}).waitFor()
  expect(await page.getByRole('heading', {name: 'Good News!'}).count()).toBe(0)
})
