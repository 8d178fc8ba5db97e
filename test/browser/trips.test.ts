import {DateTime} from 'luxon'
import type {Page, Response} from 'playwright-core'

import {CITY_TIME_ZONE} from '../../simulator/city/city'
import {vehicleId} from '../../simulator/seed/vehicles'
import type {TripDay} from '../../src/state/tripDays/tripRows'
import {address, control, open, useApplication} from './application'

useApplication()

async function openTrips(page: Page) {
  await page.getByRole('button', {name: 'Trips', exact: true}).first().click()
  return page.getByRole('region', {name: 'Trip Timeline'})
}

test('the trip in progress is selected, and followed to its end', async () => {
  const page = await open({as: 'morgan'})
  const trips = await openTrips(page)
  const driving = trips.getByRole('button', {name: /Driving now/, pressed: true})
  await driving.waitFor()
  await page.waitForRequest(request => /"_id".*"filterEndDate"/.test(request.postData() ?? ''))

  await control('drive', {vehicleId: vehicleId('commuter'), action: 'stop'})
  await driving.waitFor({state: 'detached'})
  await trips.getByRole('button', {name: /min/, pressed: true}).waitFor()
})

test('the end of the list leads to older months, also past those without trips', async () => {
  // The next month and the one before the last have none.
  const months = [-1, 0, 1, 2, 3].map(monthsAgo => {
    const date = DateTime.now().setZone(CITY_TIME_ZONE).minus({months: monthsAgo})
    return {year: date.year, month: date.month, label: date.toFormat('MMMM yyyy')}
  })
  await control('rule', {path: '*/tripLegs/months', body: {months}, status: 200})
  const {year, month} = months[2]!
  const path = `*/drive/aggregated/${year}/${month - 1}`
  await control('rule', {path, status: 500, times: 1})
  // A vehicle that reports has its newest trips refreshed while older ones are on their way.
  const last = months[4]!
  await control('rule', {path: `*/drive/aggregated/${last.year}/${last.month - 1}`, delay: 1500})
  await control('drive', {vehicleId: vehicleId('commuter'), action: 'start', intervalMs: 400})
  const page = await open({as: 'morgan'})
  const trips = await openTrips(page)
  await trips.getByRole('heading', {name: months[1]!.label}).waitFor()

  await page.mouse.move(200, 600)
  const scrollUntil = async (name: string) => {
    const wanted = trips.getByText(name).first()
    // Less than a screen at a time: rows far above are no longer there to be found.
    while (!(await wanted.isVisible())) {
      await page.mouse.wheel(0, 350)
      await page.waitForTimeout(100)
    }
    return wanted
  }
  await (await scrollUntil('Try again')).click()
  await scrollUntil(months[4]!.label)
})

test('trips that could not be loaded come by themselves, or when the user asks', async () => {
  await control('rule', {path: '*/tripLegs/months', status: 500, times: 1})
  await control('rule', {path: '*/drive/aggregated/*', status: 500, times: 1})
  const trips = await openTrips(await open({as: 'morgan'}))
  await trips.getByRole('button', {name: 'Try Again'}).click()
  // The months have come, and their trips fail once more.
  await trips.getByRole('button', {name: /min/}).first().waitFor()
})

test('the list opens at the trip that a link leads to', async () => {
  const page = await open({as: 'morgan'})
  const answers: Response[] = []
  page.on('response', response => {
    if (response.url().includes('/drive/aggregated/')) answers.push(response)
  })
  const trips = await openTrips(page)
  await trips.getByRole('button', {name: /min/}).first().waitFor()
  const {days} = (await answers.at(-1)!.json()) as {days: TripDay[]}
  const {start} = days.at(-1)!.trips!.at(-1)!
  await page.goto(address(`/${vehicleId('commuter')}/drive/trip-details?time=${start.timeStamp}`))
  const {y} = (await trips.getByRole('button', {pressed: true}).boundingBox())!
  expect(y).toBeGreaterThan(422)
  expect(y).toBeLessThan(800)
})

test('what the sheet still asks for ends when the user leaves it', async () => {
  const page = await open({as: 'morgan'})
  await control('rule', {path: '*/tripLegs/months', delay: 5000})
  const isOfMonths = (url: string) => url.includes('/tripLegs/months')
  const asked = page.waitForRequest(request => isOfMonths(request.url()))
  const trips = await openTrips(page)
  await asked
  const ended = page.waitForEvent('requestfailed', request => isOfMonths(request.url()))
  await trips.getByRole('button', {name: 'Back to the vehicle'}).click()
  expect((await ended).failure()?.errorText).toBe('net::ERR_ABORTED')
  await trips.waitFor({state: 'detached'})
})
