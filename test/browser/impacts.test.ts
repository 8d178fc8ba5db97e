import type {Page} from 'playwright-core'

import {address, control, open, serviceBehind, useApplication} from './application'
import {returnTo} from './returnTo'

useApplication()

const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true})

const impact = () => [...serviceBehind().data.impacts.values()][0]!

/** Begins on a phone that knows the vehicle, as that of everybody does who gets a link to it. */
async function openVehicles() {
  const page = await open({as: 'morgan'})
  await page.getByText('Blue Comet').first().waitFor()
  return page
}

async function followLink(page: Page) {
  const {_id, vehicleId, eventDetails} = impact()
  const query = new URLSearchParams({eventId: _id, time: eventDetails.timestamp})
  await page.goto(address(`/${vehicleId}/drive/trip-incident?${query}`))
}

test('an impact opened by its address tells what is known, and shows the trip when that arrives', async () => {
  impact().impactSummary.gps.length = 4
  const page = await openVehicles()
  let sendTrip = () => {}
  const departure = new Promise<void>(resolve => {
    sendTrip = resolve
  })
  await page.route('**/triplegs/summary*', async route => {
    await departure
    await route.continue()
  })
  await followLink(page)
  await page.getByText('Possible left front side impact').waitFor()
  await button(page, 'Possible Impact').waitFor()
  expect(await button(page, /(Before|After) Impact/).count()).toBe(3)
  expect(await page.getByLabel('Trip Start').count()).toBe(0)

  const askedAgain = page.waitForRequest(/triplegs\/summary\?_id=/)
  sendTrip()
  await page.getByLabel('Trip Start').waitFor({state: 'attached'})
  await askedAgain
})

test('whoever cannot load the impact gets help all the same, and the impact on his return', async () => {
  const page = await openVehicles()
  await control('rule', {path: '/vehicleevents/*', status: 404, times: 1})
  await followLink(page)
  await page.getByText('The impact could not be loaded.').waitFor()
  await button(page, 'Help').click()
  await button(page, 'Call 911').waitFor()
  await page.keyboard.press('Escape')
  await returnTo(page)
  await page.getByText('34 to 19 mph in 2 seconds').waitFor()
  await button(page, 'View Trip').click()
  await page.getByText('Trip Timeline').waitFor()
})
