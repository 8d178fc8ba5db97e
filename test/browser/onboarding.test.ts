import {personId} from '../../simulator/seed/people'
import {vehicleId} from '../../simulator/seed/vehicles'
import {answerAlert} from './answerAlert'
import {control, hasSubscriber, open, useApplication} from './application'
import {isInSight} from './isInSight'
import {eventually} from './waiting'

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
  await answerAlert(page, "We couldn't quite progress you to the next step", 'OK')
  await see('Drive Pending')
  // It sets out, and nothing is to be heard of it yet.
  await control('drive', {vehicleId: id, action: 'start'})
  await control('drive', {vehicleId: id, action: 'pause'})
  await press("I've Started Driving")
  await see('Listening for communication…')

  await hasSubscriber(`vehicles.${id}.updated`)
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
  await page.getByRole('heading', {name: 'Good News!'}).waitFor({state: 'detached'})
})

test('the steps of an installation leave the trips in reach that were open when its vehicle was chosen', async () => {
  const page = await open({as: 'morgan'})
  await page.getByRole('button', {name: 'Trips', exact: true}).first().click()
  const trips = page.getByRole('region', {name: 'Trip Timeline'})
  await trips.waitFor()
  await page.getByRole('button', {name: 'Search vehicles'}).click()
  await page.getByText('New Arrival', {exact: true}).last().click()
  await trips.getByText('No trips found.').waitFor()
  await trips.getByRole('button', {name: 'Back to the vehicle'}).click()
  await page.getByRole('button', {name: 'Get Started', exact: true}).click()
  await page.getByRole('heading', {name: 'Vehicle Preparation'}).waitFor()
})

test('a viewer of a vehicle reads that others set it up, and gets no buttons', async () => {
  await control('provisioning', {id, step: 'INITIAL'})
  const page = await open({as: 'sam'})
  const start = page.getByRole('button', {name: /^Get Started/})
  await start.waitFor()
  await hasSubscriber(`users.${personId('sam')}.updated`)
  await control('vehicle', {id, role: {user: 'sam@quorvel.example', role: 'viewer'}})
  await page.getByRole('heading', {name: 'Still Being Set Up'}).waitFor()
  await start.waitFor({state: 'detached'})

  await hasSubscriber(`vehicles.${id}.updated`)
  const patch = ['/imei', '/deviceProvisioning'].map(path => ({op: 'remove', path}))
  await control('vehicle', {id, patch})
  await page.getByText('No Device Yet').waitFor()
  expect(await start.count()).toBe(0)
})

test('on a small phone the words of a step are read above its button, not behind it', async () => {
  await control('provisioning', {id, step: 'WAITING24'})
  const page = await open({as: 'sam'})
  await page.setViewportSize({width: 320, height: 568})
  const words = page.getByText('Driving the vehicle is required')
  await eventually(async () => expect(await isInSight(words)).toBe(true))
})
