import {DateTime} from 'luxon'
import type {Locator, Page} from 'playwright-core'

import {CITY_TIME_ZONE} from '../../simulator/city/city'
import {vehicleId} from '../../simulator/seed/vehicles'
import type {TripDay} from '../../src/state/tripDays/tripRows'
import {
  address,
  control,
  journal,
  open,
  pressAsServiceRecovers,
  serviceBehind,
  useApplication,
} from './application'
import {eventually, restingPlace} from './waiting'

useApplication()

async function openTrips(page: Page) {
  const button = page.getByRole('button', {name: 'Trips', exact: true})
  await button.and(page.locator(':not([inert] *)')).first().click()
  return page.getByRole('region', {name: 'Trip Timeline'})
}

/** Fully open, and ready to be scrolled. */
async function openAllTheWay(page: Page) {
  const trips = await openTrips(page)
  await restsAt(trips, 300, 500)
  await trips.getByRole('button', {name: 'Resize'}).click()
  await restsAt(trips, 0, 100)
  return trips
}

/** Waits until the top of something has come to rest between two heights. */
const restsAt = (element: Locator, highest: number, lowest: number) =>
  eventually(async () => {
    const {y} = await restingPlace(element)
    expect(y).toBeGreaterThan(highest)
    expect(y).toBeLessThan(lowest)
    return y
  })

test.each(['with a map', 'without one'])(
  'the trip in progress is selected, and followed to its end, %s',
  async surroundings => {
    const page = await open({as: 'morgan'})
    if (surroundings === 'without one') {
      await page.addInitScript(() => {
        HTMLCanvasElement.prototype.getContext = () => null
      })
      await page.reload()
      await page.getByText('No map:').waitFor()
    }
    const trips = await openTrips(page)
    await trips.getByRole('button', {name: /Started/, pressed: true}).waitFor()
    await page.waitForRequest(request => /"_id".*"filterEndDate"/.test(request.postData() ?? ''))
    await trips.getByText('Driving', {exact: true}).waitFor()

    await control('drive', {vehicleId: vehicleId('commuter'), action: 'stop'})
    await trips.getByRole('button', {name: /M to /, pressed: true}).waitFor()
    await trips.getByText('Driving', {exact: true}).waitFor({state: 'detached'})
  },
)

test('a trip that could not be loaded is reported above the list, and fetched again on a press', async () => {
  await control('rule', {path: '*/triplegs/summary', status: 400})
  const page = await open({as: 'morgan'})
  const trips = await openTrips(page)
  await page.getByText('We were unable to load your trip.').waitFor()
  await page.getByRole('button', {name: 'OK'}).click()
  await pressAsServiceRecovers(trips.getByRole('button', {name: 'Try again'}))
  await trips.getByRole('button', {name: /Driving/, expanded: false}).waitFor()

  // The list knows another one, but not its route.
  await control('rule', {path: '*/triplegs/summary', status: 400})
  await trips
    .getByRole('button', {name: /^[\d.]+ mi.*M to /})
    .first()
    .click()
  await page.getByRole('button', {name: 'OK'}).click()
  await pressAsServiceRecovers(trips.getByRole('button', {name: 'Try again'}))
  await trips.getByRole('button', {name: 'View the trip'}).waitFor()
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
  const trips = await openAllTheWay(page)
  const findMonth = (index: number) =>
    trips.getByRole('heading', {name: months[index]!.label}).waitFor()
  // In one go, faster than the rows there can be drawn.
  const scrollToEnd = () => page.mouse.wheel(0, 100_000)

  await findMonth(1)
  await page.mouse.move(200, 600)
  await scrollToEnd()
  await trips.getByText('Try again').click()
  await findMonth(2)
  await scrollToEnd()
  await findMonth(4)
})

/** Runs in the page. Gives something the focus in the first moment in which it can have it, as the sheet above does
 * on a slow phone. */
function focusOnceWithinReach(node: HTMLElement | SVGElement) {
  const look = () => {
    if (node.closest('[inert]')) requestAnimationFrame(look)
    else node.focus()
  }
  look()
}

test('a press on a trip uncovers the map that shows it, another one opens it, and the list is left as it was', async () => {
  const page = await open({as: 'morgan', motion: true})
  const trips = await openAllTheWay(page)
  await trips
    .getByRole('button', {name: /\b[2-9] trips/, expanded: false})
    .nth(4)
    .click()
  await trips
    .getByRole('button', {name: /^[\d.]+ mi.*M to /})
    .last()
    .click()
  const selected = trips.getByRole('button', {name: /M to /, pressed: true})
  const place = await restsAt(selected, 500, 800)
  await selected.click()
  const details = page.getByRole('region', {name: 'Trip Details'})
  await details.getByText('Fuel Used').waitFor()
  await selected.evaluate(focusOnceWithinReach)
  await details.getByRole('button', {name: 'Back to the trips'}).click()
  await details.waitFor({state: 'detached'})
  expect(await restsAt(selected, 500, 800)).toBe(place)
})

test('the list opens at the trip that a link leads to', async () => {
  const page = await open({as: 'morgan'})
  const listing = new Promise<TripDay[]>(resolve => {
    page.on('response', async response => {
      if (!response.url().includes('/drive/aggregated/')) return
      // An aborted call has no answer.
      const {days = []}: {days?: TripDay[]} = await response.json().catch(() => ({}))
      if (days.length > 0) resolve(days)
    })
  })
  const trips = await openTrips(page)
  const {start} = (await listing).at(-1)!.trips!.at(-1)!
  await page.goto(address(`/${vehicleId('commuter')}/drive/trip-details?time=${start.timeStamp}`))
  await restsAt(trips.getByRole('button', {pressed: true}), 500, 800)
})

test('requests of the sheet are aborted when the user leaves it', async () => {
  const page = await open({as: 'morgan'})
  await control('rule', {path: '*/tripLegs/months', delay: 100_000})
  const isOfMonths = (url: string) => url.includes('/tripLegs/months')
  const asked = page.waitForRequest(request => isOfMonths(request.url()))
  const trips = await openTrips(page)
  await asked
  const ended = page.waitForEvent('requestfailed', request => isOfMonths(request.url()))
  await trips.getByRole('button', {name: 'Back to the vehicle'}).click()
  expect((await ended).failure()?.errorText).toBe('net::ERR_ABORTED')
  await trips.waitFor({state: 'detached'})
})

test('two tags switched quickly are both saved, and a refused one is reported and switched off', async () => {
  // A geo-zone may have tagged it.
  for (const trip of serviceBehind().data.trips.values()) trip.tagIds = []
  const page = await open({as: 'morgan'})
  const trips = await openAllTheWay(page)
  await trips.getByRole('button', {name: 'More about'}).first().click()
  await page.getByRole('button', {name: 'Tag', exact: true}).click()
  const school = page.getByRole('switch', {name: 'School run'})
  await school.waitFor()
  await control('rule', {path: '*/triplegs/*/tags', status: 500, times: 1})
  await page.evaluate(() => {
    for (const name of ['Business', 'School run', 'Unnamed tag', 'Unnamed tag']) {
      document.querySelector<HTMLElement>(`[role=switch][aria-label="${name}"]`)!.click()
    }
  })
  await page.getByText('Unable to tag trip', {exact: true}).waitFor()
  await page.getByRole('button', {name: 'OK'}).click()
  await eventually(async () => {
    const calls = (await journal()).filter(({path}) => /triplegs\/.*\/tags/.test(path))
    expect(calls.map(({method}) => method)).toEqual(['POST', 'POST', 'POST', 'DELETE'])
  })
  await page.waitForFunction(() => document.querySelectorAll('[role=switch]:checked').length === 1)
  expect(await school.isChecked()).toBe(true)
})

test('which tags a trip has is known also after a reload', async () => {
  const page = await open({as: 'morgan'})
  const trips = await openTrips(page)
  await trips.getByRole('button', {name: 'View the trip'}).click()
  await page.getByRole('button', {name: 'More about the trip'}).click()
  await page.getByRole('button', {name: 'Tag', exact: true}).click()
  await page.getByRole('switch', {name: 'School run'}).click()
  await eventually(async () => {
    const calls = await journal()
    expect(calls.some(({method, path}) => method === 'POST' && path.endsWith('/tags'))).toBe(true)
  })
  await page.reload()
  await page.getByRole('switch', {name: 'School run', checked: true}).waitFor()
})

/** Ticks the two newest trips that have ended. */
async function tickTwo(page: Page, trips: Locator) {
  await trips
    .getByRole('button', {name: /^More about .*M to/})
    .first()
    .click()
  await page.getByRole('button', {name: 'Multi-select'}).click()
  await trips.getByRole('checkbox', {name: /M to/, checked: false}).first().click()
}

test('ticked trips are tagged together, and deleted but for one that the service keeps', async () => {
  const page = await open({as: 'morgan'})
  const trips = await openAllTheWay(page)
  await trips
    .getByRole('button', {name: /\b[2-9] trips/, expanded: false})
    .first()
    .click()
  const times = trips.getByText(/M to .*M$/)
  await times.nth(1).waitFor()
  const [first = '', second = ''] = await times.allTextContents()

  await tickTwo(page, trips)
  await trips.getByRole('button', {name: 'Tag', exact: true}).click()
  await page.getByRole('button', {name: 'Unnamed tag', exact: true}).click()
  await trips.getByRole('button', {name: 'Untag'}).waitFor({state: 'detached'})
  await eventually(async () => {
    expect(await trips.getByRole('img', {name: 'Unnamed tag'}).count()).toBe(2)
  })

  await tickTwo(page, trips)
  await control('rule', {method: 'DELETE', path: '*/triplegs/*', status: 500, times: 1})
  await trips.getByRole('button', {name: 'Delete', exact: true}).click()
  await page.getByText('Are you sure you want to delete 2 trips?').waitFor()
  await page.getByRole('button', {name: 'Delete', exact: true}).last().click()
  await page.getByText('We were unable to successfully delete your trip.').waitFor()
  await page.getByRole('button', {name: 'OK'}).click()
  await trips.getByText(first).waitFor()
  await trips.getByText(second).waitFor({state: 'detached'})
})

test('trips are ticked no more once the list shows those of another vehicle', async () => {
  const page = await open({as: 'morgan'})
  const trips = await openAllTheWay(page)
  await trips
    .getByRole('button', {name: /\b[2-9] trips/, expanded: false})
    .first()
    .click()
  await tickTwo(page, trips)
  const selected = trips.getByText('Selected', {exact: true})
  await selected.waitFor()
  await page.getByRole('button', {name: 'Search vehicles'}).click()
  await page.getByText('Family Bus', {exact: true}).last().click()
  await selected.waitFor({state: 'detached'})
  await trips
    .getByRole('button', {name: /^More about/})
    .first()
    .waitFor()
})

test('when the clock of a vehicle changes, the open list follows with all its days, and stays as the user has left it', async () => {
  const id = vehicleId('pickup')
  const page = await open({as: 'morgan', href: `/${id}/home`})
  const trips = await openAllTheWay(page)
  const days = trips.getByRole('button', {name: /\b[2-9] trips/, expanded: false})
  await days.nth(2).click()
  await tickTwo(page, trips)
  const openDays = trips.getByRole('button', {name: /\btrips?\b/, expanded: true})
  const before = await openDays.allInnerTexts()

  const listedAnew = page.waitForRequest(request =>
    /drive\/aggregated.*"-0700"/.test(request.postData() ?? ''),
  )
  const stats = {lastUpdated: new Date(Date.now() + 60_000).toISOString(), localOffset: '-0700'}
  const text = JSON.stringify({action: 'update', value: {stats}})
  await control('socket', {topic: `vehicles.${id}.updated`, text})
  const answer = await (await listedAnew).response()
  expect(await answer!.text()).toContain('"days"')
  await restingPlace(trips)
  expect(await openDays.allInnerTexts()).toEqual(before)
  expect(await trips.getByRole('checkbox', {checked: true}).count()).toBe(2)
})

test('the lowest sheet shows the banner and its header, and a double tap on the banner leaves it there', async () => {
  const page = await open({as: 'morgan', motion: true})
  const trips = await openAllTheWay(page)
  await trips.getByRole('button', {name: 'Resize'}).click()
  const banner = trips.getByRole('button', {name: /Driving/, expanded: false})
  const place = await restsAt(banner, 500, 844)
  const header = (await trips.getByRole('heading', {name: 'Trip Timeline'}).boundingBox())!
  // Its header has room below the banner, down to the edge of the window.
  expect(header.y + header.height).toBeLessThan(844 - 10)
  await banner.dblclick()
  expect((await restingPlace(banner)).y).toBe(place)
})

test('a list that was fully open is so again when the phone has been turned and back', async () => {
  const page = await open({as: 'morgan'})
  const trips = await openAllTheWay(page)
  await page.setViewportSize({width: 844, height: 390})
  await eventually(async () => expect((await restingPlace(trips)).width).toBeLessThan(400))
  await page.setViewportSize({width: 390, height: 844})
  await restsAt(trips, 0, 100)
})
