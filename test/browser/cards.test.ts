import type {Page} from 'playwright-core'

import {personId} from '../../simulator/seed/people'
import {vehicleId} from '../../simulator/seed/vehicles'
import {timeShift} from '../moment'
import {control, open, serviceBehind, useApplication} from './application'
import {holdBack} from './holdBack'
import {isInSight} from './isInSight'
import {openMenu} from './menu'
import {eventually, restingPlace} from './waiting'

useApplication()

/** On the current card: those beside it cannot be used. */
const button = (page: Page, name: string) =>
  page
    .getByRole('region', {name: 'Vehicles'})
    .getByRole('button', {name, exact: true})
    .and(page.locator(':not([inert] *)'))

/** Lifts the pointer only after it has passed more than one card. */
async function swipe(page: Page) {
  await restingPlace(button(page, 'Menu'))
  const {width} = page.viewportSize()!
  const y = 640
  await page.mouse.move(width * 0.95, y)
  await page.mouse.down()
  await page.mouse.move(-width * 0.3, y, {steps: 6})
  await page.mouse.up()
}

test('a swipe selects the next vehicle, also where the window has changed its shape', async () => {
  const page = await open({as: 'morgan'})
  await button(page, 'Blue Comet').waitFor()
  await swipe(page)
  const card = (await button(page, 'Family Bus').elementHandle())!
  // Beside the map there is only one card.
  for (const [width, cardWidth] of [
    [844, 352],
    [600, 560],
  ] as const) {
    await page.setViewportSize({width, height: width === 844 ? 390 : 844})
    await page.waitForFunction(([element, expected]) => element.clientWidth === expected, [
      card,
      cardWidth,
    ] as const)
  }
  await swipe(page)
  await button(page, '2015 Ford F-150').click({position: {x: 200, y: 45}})
  await page.getByTestId('VehicleScreen').waitFor()

  await page.reload()
  await page.getByTestId('VehicleScreen').waitFor()
  await page.goBack()
  await button(page, '2015 Ford F-150').waitFor()
})

test('the browser does not scroll the cards to what its search has found', async () => {
  const page = await open({as: 'morgan'})
  const current = button(page, 'Blue Comet')
  const {x} = await restingPlace(current)
  const next = page.getByRole('region', {name: 'Vehicles'}).getByText('Family Bus')
  await next.evaluate(element => element.scrollIntoView())
  expect((await restingPlace(current)).x).toBe(x)
})

/** Flicks the thumb in an arc, so fast that the browser reports only two movements. Between two flicks it needs
 * a moment. The events get the right times, however late the page receives them. */
async function flick(page: Page, ...heights: number[]) {
  const session = await page.context().newCDPSession(page)
  // By the clock of the machine, which the browser itself reads.
  const start = (Date.now() - timeShift) / 1000
  await Promise.all(
    heights.flatMap((y, index) => {
      const touch = (
        type: 'touchStart' | 'touchMove' | 'touchEnd',
        time: number,
        ...touchPoints: {x: number; y: number}[]
      ) => {
        const timestamp = start + index * 0.2 + time
        return session.send('Input.dispatchTouchEvent', {type, touchPoints, timestamp})
      }
      return [
        touch('touchStart', 0, {x: 300, y}),
        touch('touchMove', 0.016, {x: 270, y: y + 12}),
        touch('touchMove', 0.032, {x: 230, y: y + 25}),
        touch('touchEnd', 0.048),
      ]
    }),
  )
}

test('every flick counts, however fast, from any height of the card', async () => {
  const page = await open({as: 'morgan', motion: true})
  // The cards rise when they are first shown.
  await button(page, 'Menu').click({trial: true})
  const {y: top} = await restingPlace(button(page, 'Blue Comet'))
  // They all come before the first card has arrived.
  await flick(page, top - 30, top + 30, top + 200)
  await button(page, 'Never Moved').waitFor()
})

test.each([
  [
    'drag',
    async (page: Page) => {
      await page.mouse.move(330, 450)
      await page.mouse.down()
      await page.mouse.move(80, 450, {steps: 6})
      await page.mouse.up()
    },
  ],
  ['flick', (page: Page) => flick(page, 450)],
])('a %s over the card of a new device leads to the next vehicle', async (_, act) => {
  const page = await open({as: 'morgan', href: `/${vehicleId('installing')}/home`})
  await restingPlace(page.getByRole('heading', {name: 'Install & Activate'}))
  await act(page)
  await button(page, 'Grey Import').waitFor()
})

test('the card under the finger stays when the vehicles change places', async () => {
  const page = await open({as: 'morgan'})
  const held = button(page, 'Blue Comet')
  const {x} = await restingPlace(held)
  await page.mouse.move(370, 640)
  await page.mouse.down()
  await page.mouse.move(310, 640, {steps: 4})
  const {account, _id} = serviceBehind().data.users.get(personId('morgan'))!
  const last = account.vehicles.find(entry => entry.vehicleId === vehicleId('shared'))!
  account.vehicles = [last, ...account.vehicles.filter(entry => entry !== last)]
  // It does not list all vehicles: the others stay.
  const text = JSON.stringify({action: 'vehiclesOrderingUpdate', value: {vehicles: [last]}})
  await control('socket', {topic: `users.${_id}.updated`, text})
  // Its card is drawn only near the current one.
  await page
    .getByRole('group', {name: 'Vehicles'})
    .getByRole('button', {name: "Lena's Wagon", includeHidden: true})
    .waitFor({state: 'attached'})
  await page.waitForTimeout(500)
  await page.mouse.up()
  expect((await restingPlace(held)).x).toBe(x)
})

test('trips that are opened while a finger moves the cards are those of the vehicle at which it leaves them', async () => {
  const page = await open({as: 'morgan', motion: true})
  const trips = button(page, 'Trips')
  await restingPlace(trips)
  await page.mouse.move(370, 640)
  await page.mouse.down()
  await page.mouse.move(250, 640, {steps: 4})
  const fetched = page.waitForRequest(`**/vehicles/${vehicleId('family')}/tripLegs/months?*`)
  await trips.evaluate((element: HTMLElement) => element.click())
  await page.mouse.move(80, 640, {steps: 4})
  await page.mouse.up()
  await fetched
})

test('a parked vehicle shows its last place when the service does not answer', async () => {
  const page = await open({as: 'morgan'})
  await button(page, 'Blue Comet').waitFor()
  const letGo = await holdBack(page, '**/batch*')
  await swipe(page)
  await button(page, 'Family Bus').waitFor()
  await swipe(page)
  await control('rule', {method: 'POST', path: '/batch', status: 500})
  letGo()
  await page.getByRole('button', {name: 'OK'}).click()
  await page
    .getByRole('button', {name: /^Parked .* Chicago, IL/})
    .and(page.locator(':not([inert] *)'))
    .waitFor()
})

test('the menu of a card is seen as a whole on a phone held sideways', async () => {
  const page = await open({as: 'morgan'})
  await page.setViewportSize({width: 844, height: 390})
  await button(page, 'Menu').click()
  const lastItem = page.getByRole('button', {name: 'Share Vehicle'})
  await eventually(async () => expect(await isInSight(lastItem)).toBe(true))
})

test('the card of a car that is being installed says nothing of its data until it is known', async () => {
  const page = await open({as: 'morgan', href: `/${vehicleId('pickup')}/home`})
  await button(page, '2015 Ford F-150').waitFor()
  // Only the two vehicles on each side are loaded by now.
  const letGo = await holdBack(page, /\/(batch|address)\?/)
  for (const name of ['Never Moved', 'Sunday Driver', 'New Arrival']) {
    await swipe(page)
    await button(page, name).waitFor()
  }
  const inReach = page.locator(':not([inert] *)')
  await page.getByLabel('Loading the vehicle').and(inReach).waitFor()
  expect(await page.getByText('Limited Data Received').and(inReach).count()).toBe(0)
  letGo()
  await page.getByText('Get Started').and(inReach).waitFor()
})

test('on a tablet the cards stay above its home indicator when a window over the map has closed', async () => {
  const page = await open({as: 'morgan', os: 'ios', size: 'tablet', href: '/?safeArea=24,0,20,0'})
  const trips = page.getByRole('button', {name: 'Trips', exact: true}).first()
  const {y} = await restingPlace(trips)
  await openMenu(page)
  await page.getByRole('button', {name: 'Close'}).click()
  await page.getByTestId('HelpCenterScreen').waitFor({state: 'detached'})
  expect((await restingPlace(trips)).y).toBe(y)
})
