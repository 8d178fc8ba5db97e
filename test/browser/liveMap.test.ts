/*
 * Checks how the map and its camera respond to vehicles that report, to the user's gestures and to
 * changes of the window. Most tests pause the simulated drive, so that a vehicle moves only by the
 * reports they send, and then compare places of markers on the screen. A marker shifts when its
 * vehicle moves but also when the camera does, so a parked vehicle serves as the reference: if it
 * shifts, the camera has moved. A starting place therefore has to be measured before the report or
 * gesture that is meant to change it, and usually once everything rests.
 */
import type {Locator, Page} from 'playwright-core'

import {vehicleId} from '../../simulator/seed/vehicles'
import {control, hasSubscriber, open, report, useApplication} from './application'
import {holdBack} from './holdBack'
import {eventually, restingPlace} from './waiting'

useApplication()

/**
 * Markers lie in a div that follows the canvas, so the same label elsewhere in the page is not
 * matched. The name is put between double quotes in the selector and must not contain any itself;
 * an apostrophe, as in "Lena's Wagon", does no harm.
 */
const marker = (page: Page, name: string) => page.locator(`canvas ~ div [aria-label="${name}"]`)

type Place = {x: number; y: number}

/**
 * Length of the straight line in pixels: from (0, 0) to (3, 4) it is 5.
 */
const distance = (from: Place, to: Place) => Math.hypot(to.x - from.x, to.y - from.y)

/** Resolves when an element has moved at least that far from a place. */
const hasLeft = (element: Locator, place: Place, least: number) =>
  eventually(async () => {
    // An element that is not shown has no box; the attempt then fails with an exception. The place
    // is that of the upper left corner, so a change of size alone can also count as distance.
    expect(distance(place, (await element.boundingBox())!)).toBeGreaterThan(least)
  })

/** Where a vehicle stands once the map has gone there. */
async function placeInMiddle(vehicle: Locator) {
  // 195 is half the window's width of 390. A marker with x 175 and width 40 has its centre exactly
  // there. Only the horizontal position is checked, as the height depends on what covers the map.
  await eventually(async () => {
    const {x, width} = (await vehicle.boundingBox())!
    expect(Math.abs(x + width / 2 - 195)).toBeLessThan(5)
  })
  // Passing through the middle is not enough: the place is returned once the marker has come to
  // rest.
  return restingPlace(vehicle)
}

async function swipe(page: Page, from: [x: number, y: number], to: [x: number, y: number]) {
  await page.mouse.move(...from)
  await page.mouse.down()
  // Several steps give the page a series of movements, as a hand would, instead of a single leap.
  await page.mouse.move(...to, {steps: 6})
  await page.mouse.up()
}

/** Beside the road that the others drive along in these tests: it tells how the camera moves. */
const parkInSight = () => report(vehicleId('pickup'), 0, 41.861)

test('the camera glides along with a vehicle until the user moves the map', async () => {
  const id = vehicleId('commuter')
  const page = await open({as: 'morgan', motion: true})
  const driving = marker(page, 'Blue Comet')
  const parked = marker(page, '2015 Ford F-150')
  await parked.waitFor({state: 'attached'})
  // From here on, only the reports below move the car.
  await control('drive', {vehicleId: id, action: 'pause'})
  await parkInSight()
  await report(id, 0, 41.86)
  // Two vehicles this close together show that both reports have arrived and are drawn, before
  // anything is measured.
  await eventually(async () => {
    const [car, other] = [await driving.boundingBox(), await parked.boundingBox()]
    expect(distance(car!, other!)).toBeLessThan(300)
  })
  const middle = await placeInMiddle(driving)
  const passed = await restingPlace(parked)
  await report(id, 5, 41.8615)
  // The parked vehicle shifts while the driving one stays within 3 pixels of the middle, so it is
  // the camera that moves.
  await hasLeft(parked, passed, 10)
  expect(distance(middle, (await driving.boundingBox())!)).toBeLessThan(3)

  const beforeSwipe = (await parked.boundingBox())!
  // The swipe covers 30 pixels across and 40 up, 50 in all, well above the 10 that are waited for.
  await swipe(page, [100, 400], [130, 360])
  await hasLeft(parked, beforeSwipe, 10)
  // Measured only at rest, because the map may go on moving after it has been let go.
  const left = await restingPlace(parked)
  const ahead = (await driving.boundingBox())!
  // Now it is the other way round: the car leaves its place, and the parked vehicle stays within 1
  // pixel, because the camera no longer follows.
  await report(id, 10, 41.863)
  await hasLeft(driving, ahead, 10)
  expect(distance(left, (await parked.boundingBox())!)).toBeLessThan(1)
})

test('a vehicle that reports seldom jumps, and the camera goes after it', async () => {
  const id = vehicleId('family')
  await control('drive', {vehicleId: id, action: 'pause'})
  const page = await open({as: 'morgan'})
  const driving = marker(page, 'Family Bus')
  const parked = marker(page, '2015 Ford F-150')
  await parked.waitFor({state: 'attached'})
  await parkInSight()
  // A swipe to the left this low in the window falls on the cards, not the map, and turns to the
  // next vehicle, Family Bus.
  await swipe(page, [350, 640], [50, 640])
  const middle = await placeInMiddle(driving)
  const passed = await restingPlace(parked)
  await report(id, 0, 41.86)
  // The parked vehicle has to shift before the middle is checked; otherwise the old state, with
  // the bus still in the middle, would pass.
  await hasLeft(parked, passed, 100)
  expect(distance(middle, await placeInMiddle(driving))).toBeLessThan(1)
})

test('a vehicle that moves for the first time comes into sight, wherever the map was', async () => {
  const page = await open({as: 'morgan', href: `/${vehicleId('pickup')}/home`})
  const left = marker(page, '2015 Ford F-150')
  const middle = await placeInMiddle(left)
  // Moves the map away from the selected vehicle, so that the camera has been taken over by the
  // user before the next one is chosen.
  await swipe(page, [200, 350], [60, 250])
  await hasLeft(left, middle, 50)
  await swipe(page, [350, 640], [50, 640])
  // The text may also stand on a card that is out of reach. Waiting for one outside the inert
  // parts makes sure that the swipe has arrived at the vehicle without a position.
  await page.getByText('Limited Data Received').and(page.locator(':not([inert] *)')).waitFor()
  await report(vehicleId('newcomer'), 0, 41.9)
  await placeInMiddle(marker(page, 'Never Moved'))
})

test('on the first drive of a car, the user can move the map away from it', async () => {
  const id = vehicleId('newcomer')
  const page = await open({as: 'morgan', href: `/${id}/home`})
  await page.locator('canvas').waitFor()
  // Until its card rests, the camera would wait for that alone.
  await restingPlace(page.getByText('Limited Data Received').last())
  await report(id, 0, 41.9)
  const car = marker(page, 'Never Moved')
  const middle = await placeInMiddle(car)
  await swipe(page, [200, 350], [60, 250])
  await hasLeft(car, middle, 50)
  const left = await restingPlace(car)
  // The step is small, so that the two bounds below tell the cases apart. The car has to shift by
  // more than 5 pixels, as its report counts, but by less than 30, whereas a camera that went
  // after it would carry it back towards the middle, more than 50 away.
  await report(id, 5, 41.9002)
  await hasLeft(car, left, 5)
  expect(distance(left, await restingPlace(car))).toBeLessThan(30)
})

test('the map bears devices that have no position, no news or a wrong clock', async () => {
  await control('other-forms', {areUsed: true})
  await control('drive', {vehicleId: vehicleId('commuter'), action: 'pause'})
  // Latitudes end at 90 and longitudes at 180, so this position lies just outside both ranges.
  const nowhere = {op: 'add', path: '/stats/location/value', value: {lat: 91, lon: 181}}
  await control('vehicle', {id: vehicleId('newcomer'), patch: [nowhere]})
  const page = await open({as: 'morgan'})
  await placeInMiddle(marker(page, 'Blue Comet'))
  const id = vehicleId('pickup')
  const moved = marker(page, '2015 Ford F-150')
  // A change sent before the page has subscribed to the vehicle would not reach it.
  await hasSubscriber(`vehicles.${id}.updated`)
  // The first of two reports is dated ahead.
  for (const value of [41.87, 41.88]) {
    // The starting place is taken anew in each round, so the second report has to move the marker
    // as well, although the first bore a later date.
    const passed = (await moved.boundingBox())!
    await control('vehicle', {id, patch: [{op: 'add', path: '/stats/location/value/lat', value}]})
    await hasLeft(moved, passed, 100)
  }
})

test('a press on a vehicle selects it, and a press on the selected one tells where it is', async () => {
  const id = vehicleId('commuter')
  const page = await open({as: 'morgan'})
  const selected = marker(page, 'Blue Comet')
  await selected.waitFor()
  await control('drive', {vehicleId: id, action: 'pause'})
  // The two vehicles are put near each other on purpose: the second one is then drawn a little
  // below the selected one.
  await report(id, 0, 41.86)
  // Far down in the order of vehicles, and a short way down the road.
  await report(vehicleId('shared'), 0, 41.8585)
  const other = marker(page, "Lena's Wagon")
  const {x, y, width, height} = await placeInMiddle(selected)
  // It can be pressed once the map has drawn it there.
  while ((await other.count()) === 0) {
    // Aims at the middle of the selected marker, 70 pixels below its lower edge. With x 175, y
    // 400, width 40 and height 50, that is the point (195, 520). The loop ends when the press has
    // given the other vehicle a marker of its own.
    await page.mouse.click(x + width / 2, y + height + 70)
    // Some frames later it shows whether the press has found it.
    await restingPlace(page.locator('canvas'))
  }
  // The press before has selected this vehicle, so this one is the press on a selected vehicle.
  await other.click()
  await page.getByText('Vehicle Location').waitFor()
})

test('a map that always shows the phone does so too when the user allows it only now', async () => {
  const page = await open({as: 'morgan'})
  await page.locator('canvas').waitFor()
  const entry = JSON.stringify({version: -1, fields: {alwaysShowDeviceLocation: true}})
  // Written straight into the storage; the application reads it after the reload, by which time
  // the permission is gone as well.
  await page.evaluate(kept => localStorage.setItem('megaMap', kept), entry)
  await page.context().clearPermissions()
  await page.reload()
  await marker(page, 'Blue Comet').waitFor()
  // Counting does not wait, so this comes only after a marker has shown that the map is there.
  expect(await marker(page, 'Your position').count()).toBe(0)
  await page.context().grantPermissions(['geolocation'])
  await page.getByRole('button', {name: 'Show my location'}).click()
  await marker(page, 'Your position').waitFor()
})

test('a phone that has to look for itself shows that it does, and says so', async () => {
  const page = await open({as: 'morgan'})
  await page.evaluate(() => {
    // As some versions of Safari do, although the user has allowed it.
    navigator.permissions.query = async () => ({state: 'prompt'}) as PermissionStatus
    let isFound = false
    // Stands in for the browser's search. A call with a timeout of 0 fails at once; the first real
    // search stays open and leaves findPhone behind for the test to call; once the phone has been
    // found, further searches are answered immediately.
    navigator.geolocation.getCurrentPosition = (tell, fail, {timeout} = {}) => {
      // It knows no earlier position.
      if (timeout === 0) return fail?.(new DOMException() as never)
      const coords = {latitude: 41.88, longitude: -87.63, accuracy: 5}
      const findPhone = () => {
        isFound = true
        tell({coords} as GeolocationPosition)
      }
      if (isFound) findPhone()
      else Object.assign(globalThis, {findPhone})
    }
  })
  const button = page.getByRole('button', {name: 'Show my location'})
  await button.click()
  await button.getByRole('progressbar').waitFor()
  // A message for screen readers need not be visible, so being in the document is enough.
  await page.getByText('Looking for your location').waitFor({state: 'attached'})
  // The function exists only once the application has begun a real search, which may be a moment
  // after the press.
  await page.waitForFunction(() => 'findPhone' in globalThis)
  // Answers the open search. Until then the progress indicator has to stay, which is why it is
  // checked first.
  await page.evaluate('findPhone()')
  await marker(page, 'Your position').waitFor()
  await button.getByRole('progressbar').waitFor({state: 'detached'})
})

test('in a wide window, and on a phone held sideways, the car stands beside its card', async () => {
  const page = await open({as: 'morgan'})
  const card = page.getByRole('button', {name: 'Trips', exact: true}).first()
  await card.waitFor()
  const car = marker(page, 'Blue Comet')
  for (const [width, height] of [
    [800, 900],
    [667, 340],
  ] as const) {
    await page.setViewportSize({width, height})
    await page.waitForFunction(
      given => {
        // Both boxes are read in the same run inside the page, so they belong to the same moment
        // even while the layout is changing.
        const [carBox, cardBox] = [given.car, given.card].map(box => box!.getBoundingClientRect())
        const isInSight =
          carBox!.top > 0 && carBox!.bottom < innerHeight && cardBox!.bottom < innerHeight
        // With the card's left edge at 20, the car has to begin beyond 420 and still end within
        // the window.
        return isInSight && carBox!.left > cardBox!.left + 400 && carBox!.right < innerWidth
      },
      {car: await car.elementHandle(), card: await card.elementHandle()},
    )
  }
})

test('all vehicles stay in sight in a narrower window, and the pin of the selected one below the top bar', async () => {
  const page = await open({as: 'morgan', href: `/${vehicleId('pickup')}/home`})
  // The wider window comes first, so that the later change to 390 makes the view too narrow for
  // what it showed.
  await page.setViewportSize({width: 700, height: 844})
  await page.getByRole('button', {name: 'Show all vehicles'}).click()
  const names = ['2015 Ford F-150', 'Blue Comet', 'Family Bus']
  const expectInSight = (width: number) =>
    eventually(async () => {
      for (const name of names) {
        const box = (await marker(page, name).boundingBox())!
        // The smaller of the gaps to the left and right edges. In a window of 390, a marker at x
        // 300 with width 40 has gaps of 300 and 50, so 50 counts; a marker that sticks out on
        // either side gives a negative number.
        expect(Math.min(box.x, width - box.x - box.width)).toBeGreaterThan(0)
        expect(box.y).toBeGreaterThan(50)
      }
    })
  await expectInSight(700)
  // The button is not pressed again: the change of size alone has to bring all vehicles back into
  // view.
  await page.setViewportSize({width: 390, height: 844})
  await expectInSight(390)
})

test('what is asked of a map before it has loaded is shown where it would be later', async () => {
  for (const name of ['commuter', 'family'] as const) {
    // Vehicles that drove on would change the view that holds them all, and the two places could
    // not be compared.
    await control('drive', {vehicleId: vehicleId(name), action: 'pause'})
  }
  const page = await open({as: 'morgan', motion: true})
  const vehicle = marker(page, '2015 Ford F-150')
  async function showAll() {
    await page.getByRole('button', {name: 'Show all vehicles'}).click()
    // The pressed state shows that the request has been taken in, even while there is no map yet
    // to carry it out.
    await page.getByRole('button', {name: 'Show all vehicles', pressed: true}).waitFor()
  }
  await vehicle.waitFor({state: 'attached'})
  await showAll()
  // The reference: the same request, made of a map that has already loaded.
  const place = await restingPlace(vehicle)

  const load = await holdBack(page, /map-library/)
  // Returns as soon as the new page begins to arrive. The load event could be delayed by the
  // library that is being held back.
  await page.reload({waitUntil: 'commit'})
  await showAll()
  load()
  await vehicle.waitFor({state: 'attached'})
  expect(distance(place, await restingPlace(vehicle))).toBeLessThan(1)
})

test('in a low window the buttons over the map keep clear of its settings', async () => {
  const page = await open({as: 'morgan'})
  await page.setViewportSize({width: 320, height: 568})
  const expectClear = async (names: string[]) => {
    // Places are measured at rest, as buttons may still be moving when the window has changed or
    // the trips have opened.
    const place = (name: string) => restingPlace(page.getByRole('button', {name, exact: true}))
    const settings = await place('Map settings')
    // The gap has to exceed 8 pixels: if the settings end at 100, a button may begin at 109 but
    // not at 108.
    for (const name of names) expect((await place(name)).y).toBeGreaterThan(settings.bottom + 8)
  }
  await expectClear(['Show my location', 'Show all vehicles', 'Follow the vehicle'])
  await page.getByRole('button', {name: 'Trips', exact: true}).first().click()
  await expectClear(['Show the whole trip', 'Show the full map'])
})

/** The number of nodes that the browser keeps although they are not part of the page. */
async function countDetachedNodes(page: Page) {
  // Talks to the browser through the DevTools protocol, which Playwright offers only for Chromium.
  const inspector = await page.context().newCDPSession(page)
  await inspector.send('Performance.enable')
  // Without a collection first, nodes that are merely waiting to be freed would be counted as
  // kept.
  await inspector.send('HeapProfiler.collectGarbage')
  const {metrics} = await inspector.send('Performance.getMetrics')
  const attached = await page.evaluate(() => {
    const walker = document.createTreeWalker(document)
    // The walker begins at the document and nextNode returns only what comes after it, so the
    // document itself is counted here.
    let count = 1
    while (walker.nextNode()) count++
    return count
  })
  await inspector.detach()
  // The browser's figure includes the nodes of the page. With 5200 in all and 5150 attached, 50
  // are kept outside it.
  return metrics.find(({name}) => name === 'Nodes')!.value - attached
}

test('vehicles that report leave nothing behind in the page', async () => {
  await control('fleet', {user: 'noor@quorvel.example', count: 20, intervalMs: 200})
  const page = await open({as: 'noor'})
  let messages = 0
  // The listener learns only of sockets opened after it was added, hence the reload that follows.
  page.on('websocket', socket => socket.on('framereceived', () => (messages += 1)))
  await page.reload()
  await page.locator('canvas ~ div [role=button]').first().waitFor()
  // At first other parts of the page still come and go.
  await eventually(async () => {
    // Both starting values are taken again on each attempt, so growth while the page is still
    // settling spoils only that attempt. More than 500 messages then have to leave fewer than 10
    // further nodes behind.
    const [first, before] = [messages, await countDetachedNodes(page)]
    await eventually(() => expect(messages - first).toBeGreaterThan(500))
    expect((await countDetachedNodes(page)) - before).toBeLessThan(10)
  })
})
