/*
 * Drives the vehicle list, the details of a vehicle and their edit screen in a browser, with a
 * simulated service answering. A test opens a page as a seeded user, acts through small helpers
 * that look only at the parts of the page that are not inert, and then checks what is shown or
 * which calls stand in the journal of the service. Seed data is changed before the page is opened,
 * and a failure is arranged before the press that should meet it. Requests to be observed are
 * awaited from before the action that causes them.
 */
import type {Page} from 'playwright-core'

import {personId} from '../../simulator/seed/people'
import {vehicleId} from '../../simulator/seed/vehicles'
import {control, journal, open, serviceBehind, useApplication} from './application'
import {liftRow} from './hands'
import {holdBack} from './holdBack'
import {eventually, restingPlace} from './waiting'

useApplication()

/**
 * Matches elements without an inert ancestor. Screens that are covered but still in the document
 * would otherwise offer controls of the same name.
 */
const inReach = (page: Page) => page.locator(':not([inert] *)')
/**
 * Of several matches the last in document order is taken, so this can neither count matches nor
 * notice a duplicate.
 */
const button = (page: Page, name: string) =>
  page.getByRole('button', {name, exact: true}).and(inReach(page)).last()
const text = (page: Page, shown: string) =>
  page.getByText(shown, {exact: true}).and(inReach(page)).last()

/** Presses what opens a screen or an alert. */
async function press(page: Page, name: string) {
  await button(page, name).click()
}

/** On the card of the vehicle that the map shows. */
const onCard = (page: Page, name: string) =>
  page
    .getByRole('region', {name: 'Vehicles'})
    .getByRole('button', {name, exact: true})
    .and(inReach(page))

async function choose(page: Page, vehicle: string) {
  await press(page, 'Search vehicles')
  await text(page, vehicle).click()
  // The card must name the vehicle before the caller goes on, or the next press could still
  // concern the vehicle shown before.
  await onCard(page, vehicle).waitFor()
}

async function openPage(page: Page) {
  await onCard(page, 'Menu').click()
  await press(page, 'Vehicle Details')
  await page.getByText('License Plate').waitFor()
}

/**
 * Keeps the order of the journal, so callers can compare first and second attempts. In their
 * patterns `/^.vehicles/` the dot stands for the leading slash.
 */
const sent = async (method: string, path: RegExp) =>
  (await journal()).filter(call => call.method === method && path.test(call.path))

test('vehicles are found by their details, and can be sorted while the list is not filtered', async () => {
  const page = await open({as: 'morgan'})
  await press(page, 'Search vehicles')
  await press(page, 'Edit')
  const search = page.getByPlaceholder('Search Vehicles')
  await search.fill('TOYOTA')
  await button(page, 'Add Vehicle').waitFor()
  // Sorting is offered for the whole list only. While the search filters it, the button must be
  // gone, although sorting had already begun.
  await button(page, 'Edit').waitFor({state: 'detached'})
  await text(page, '2015 Ford F-150').waitFor({state: 'detached'})
  await search.fill('')
  // This vehicle has no name, so its model stands in for it and is not repeated below.
  const named = page.getByText('2015 Ford F-150', {exact: true}).and(inReach(page))
  // Counted without `.last()`, which would reduce two matches to one and hide a repeated model. It
  // is polled because the list fills again only after the search is cleared.
  await eventually(async () => expect(await named.count()).toBe(1))

  await press(page, 'Edit')
  // Listens before the drag: the request may leave as soon as the mouse is released, and a later
  // listener would miss it.
  const told = page.waitForRequest(/change-sort-order/)
  const {x, y} = await liftRow(page, text(page, '2015 Ford F-150'))
  const first = text(page, 'Blue Comet')
  const place = await restingPlace(first)
  // The mouse is still down from `liftRow`. Moving in ten steps gives the page intermediate
  // positions, as a real drag does.
  await page.mouse.move(x, y - 190, {steps: 10})
  // The others make room.
  await eventually(async () => expect((await restingPlace(first)).y).toBeGreaterThan(place.y + 80))
  await page.mouse.up()
  const order = (await told).postDataJSON() as string[]
  // The whole order is sent, not just the row that moved: eight ids, with the lifted vehicle now
  // ahead of the two that follow it.
  expect(order).toHaveLength(8)
  expect(order.slice(0, 3)).toEqual([
    vehicleId('pickup'),
    vehicleId('commuter'),
    vehicleId('family'),
  ])
})

test('all vehicles are there again after a search that began further down', async () => {
  const page = await open({as: 'morgan'})
  // At this height the list does not fit, so that it can be scrolled at all.
  await page.setViewportSize({width: 390, height: 500})
  await press(page, 'Search vehicles')
  // The wheel acts on what lies under the mouse, so the mouse must rest on the list first.
  await text(page, '2015 Ford F-150').hover()
  const {y} = await restingPlace(text(page, '2015 Ford F-150'))
  await page.mouse.wheel(0, 300)
  // `wheel` returns before the page has finished scrolling, hence the repeated look until the row
  // has moved up.
  await eventually(async () =>
    expect((await restingPlace(text(page, '2015 Ford F-150'))).y).toBeLessThan(y),
  )
  await press(page, 'Edit')
  const search = page.getByPlaceholder('Search Vehicles')
  await search.fill('TOYOTA')
  await text(page, '2015 Ford F-150').waitFor({state: 'detached'})
  await search.fill('')
  await text(page, '2015 Ford F-150').waitFor()
})

test('the map and its sheet stay while a far vehicle is fetched, and its picture is there', async () => {
  const page = await open({as: 'morgan'})
  await page.getByText('Trips', {exact: true}).first().click()
  const timeline = page.getByRole('region', {name: 'Trip Timeline'})
  await timeline.waitFor()
  // A handle stays bound to this one element. A locator would also find a new canvas put in its
  // place and could not tell that the map was rebuilt.
  const map = await page.locator('canvas').elementHandle()
  await press(page, 'Search vehicles')
  const picture = page.locator(`img[src*="${vehicleId('imported')}/avatar/?width=60"]`)
  await picture.waitFor()

  // The function that lets the calls go is dropped on purpose of the check: the batch calls stay
  // unanswered to the end, so everything below is seen while the vehicle is still being fetched.
  await holdBack(page, '**/batch*')
  await text(page, 'Grey Import').click()
  await page.getByTestId('GarageScreen').waitFor({state: 'detached'})
  await restingPlace(timeline)
  expect(await timeline.isVisible()).toBe(true)
  // False if the canvas was taken out of the document, even if another one had replaced it.
  expect(await map!.evaluate(canvas => canvas.isConnected)).toBe(true)
})

test('a vehicle that could not be deleted is there again, and once it is gone the map shows another', async () => {
  const page = await open({as: 'morgan'})
  await choose(page, 'Grey Import')
  await openPage(page)
  // With `times: 1` the first deletion is refused and the second reaches the normal answer, so one
  // test covers both outcomes.
  await control('rule', {method: 'DELETE', path: '/vehicles/*', status: 500, times: 1})
  const remove = async () => {
    await press(page, 'Delete')
    // Looked up inside the alert, because the button that opened it has the same name.
    await page.getByRole('alertdialog').getByRole('button', {name: 'Delete'}).click()
  }
  await remove()
  await page.getByText('Unable to delete the Vehicle. Please try again.').waitFor()
  await press(page, 'OK')
  await text(page, 'Grey Import').first().waitFor()

  await remove()
  await page.getByTestId('VehicleScreen').waitFor({state: 'detached'})
  await button(page, 'Blue Comet').waitFor()
  expect(await page.getByRole('alertdialog').count()).toBe(0)
  const paths = (await sent('DELETE', /^.vehicles/)).map(({path}) => path)
  // Exactly two calls, both for the same vehicle: one refused, one accepted. A retry that the
  // application made by itself would appear as a third.
  expect(paths).toEqual([0, 1].map(() => `/vehicles/${vehicleId('imported')}`))
})

test('after the only vehicle was deleted, the user is asked to add another', async () => {
  const page = await open({as: 'sam'})
  await openPage(page)
  await press(page, 'Delete')
  await page.getByRole('alertdialog').getByRole('button', {name: 'Delete'}).click()
  await page.getByText('Enter your VIN').waitFor()
})

test('the header of a vehicle stays as it is when the user turns to another tab', async () => {
  const page = await open({as: 'morgan'})
  await openPage(page)
  const place = async () => (await restingPlace(page.getByRole('tablist'))).y
  const unfolded = await place()
  await page.getByText('License Plate').hover()
  await page.mouse.wheel(0, 70)
  // Waits for the exact position: 70 pixels of scrolling must have moved the tabs up by 70 pixels
  // before the other tab is chosen.
  await page.waitForFunction(
    y => document.querySelector('[role=tablist]')?.getBoundingClientRect().y === y,
    unfolded - 70,
  )
  await page.getByRole('tab', {name: 'Insurance'}).click()
  // Only with the content of the new tab on the page does measuring again prove that the header
  // did not unfold.
  await page.getByRole('img', {name: 'Lakeshore Mutual'}).waitFor()
  expect(await place()).toBe(unfolded - 70)
})

test('a tab is underlined also when another one has come since', async () => {
  const page = await open({as: 'morgan', href: `/${vehicleId('commuter')}/vehicle/details`})
  // The tabs must be complete before one is pressed. A tab that arrives later shifts or resizes
  // the others, and an underline measured earlier would be in the wrong place.
  await page.getByRole('tab', {name: 'Roadside'}).waitFor()
  await page.getByRole('tab', {name: 'Insurance'}).click()
  await page.waitForFunction(() => {
    const middle = (element: Element | null | undefined) => {
      const {left, right} = element!.getBoundingClientRect()
      return (left + right) / 2
    }
    const underline = document.querySelector('[role=tablist]')?.lastElementChild
    const tab = document.querySelector('[role=tab][aria-selected=true]')
    // Compares the centres, so the underline may be narrower than its tab. Polling lets it finish
    // its way, and under two pixels of difference are allowed for rounding.
    return Math.abs(middle(underline) - middle(tab)) < 2
  })
})

test('details are saved once more after a failure, and an unchanged or empty odometer is not sent', async () => {
  serviceBehind().data.users.get(personId('morgan'))!.account.preferredUnits = 'metric'
  // The service keeps miles while this user reads kilometers: 5000 × 1.609344 = 8046.72, which the
  // field shows rounded as 8047.
  serviceBehind().data.vehicles.get(vehicleId('imported'))!.stats!.odometer!.computed = 5000
  const page = await open({as: 'morgan'})
  await choose(page, 'Grey Import')
  await openPage(page)
  await press(page, 'Edit')
  const odometer = page.getByRole('textbox', {name: 'Odometer (kilometers)'})
  expect(await odometer.inputValue()).toBe('8047')
  // Typing another value and then the old one again must leave Save disabled: what counts is the
  // difference from the loaded value, not that the field was touched.
  await odometer.fill('8048')
  await odometer.fill('8047')
  expect(await button(page, 'Save').isDisabled()).toBe(true)
  await page.getByRole('textbox', {name: 'Nickname'}).fill('')
  // An emptied odometer is no value to send, whereas the emptied nickname becomes a `remove`
  // instruction.
  await odometer.fill('')
  await control('rule', {method: 'PATCH', path: '/vehicles/*', status: 500, times: 1})
  await press(page, 'Save')
  await page.getByText('Unable to update this vehicle, please try again.').waitFor()
  await press(page, 'OK')
  await press(page, 'Save')
  await page.getByTestId('EditVehicleDetailsScreen').waitFor({state: 'detached'})
  await text(page, '2008 Nissan Stagea').first().waitFor()
  const instructions = (await sent('PATCH', /^.vehicles/)).map(({body}) => body)
  // Both attempts carry the same instruction, so the failed one did not make the application
  // believe that the name was already removed.
  expect(instructions).toEqual([0, 1].map(() => [{op: 'remove', path: '/nickName'}]))
  expect(await sent('PUT', /odometer/)).toEqual([])
})

test('a long name leaves its label and the name of the screen their place', async () => {
  const name = 'Grandmother’s Wonderful Old Camping Bus from Wisconsin'
  serviceBehind().data.vehicles.get(vehicleId('imported'))!.nickName = name
  const page = await open({as: 'morgan', href: `/${vehicleId('imported')}/vehicle/details`})
  const label = text(page, 'Nickname')
  // Searched among the siblings after the label, since the long name can also occur elsewhere on
  // the page.
  const value = label.locator('xpath=following-sibling::*').getByText('Grandmother').first()
  const {width, x} = await restingPlace(label)
  expect((await restingPlace(value)).x).toBeGreaterThan(x + width)

  await press(page, 'Edit')
  const title = page.getByRole('heading', {name: `${name} Details`})
  // An element whose content is wider than its box is cut off. The name may be shortened, but the
  // word after it must stay whole.
  const clipped = (words: string) =>
    title.getByText(words).evaluate(({clientWidth, scrollWidth}) => scrollWidth > clientWidth)
  expect([await clipped('Grandmother'), await clipped('Details')]).toEqual([true, false])
  expect((await restingPlace(title)).right).toBeLessThan(page.viewportSize()!.width)
})

test('after a save that failed in part, the next one sends changes to the values that were saved', async () => {
  const page = await open({as: 'morgan'})
  await choose(page, 'Grey Import')
  await openPage(page)
  await press(page, 'Edit')
  const plate = page.getByRole('textbox', {name: 'License Plate'})
  await plate.pressSequentially('QV 12')
  await page.getByRole('textbox', {name: 'Odometer'}).fill('4200')
  // Only the odometer fails. The plate goes out in a separate PATCH and is saved by the same
  // press.
  await control('rule', {method: 'PUT', path: '/vehicles/*/odometer', status: 500, times: 1})
  await press(page, 'Save')
  await press(page, 'OK')
  // The plate was empty at first, so compared with the loaded values nothing would have changed
  // and `QV 12` would stay stored. Compared with the saved ones, a `remove` is due.
  await plate.fill('')
  await press(page, 'Save')
  await page.getByTestId('EditVehicleDetailsScreen').waitFor({state: 'detached'})
  const instructions = (await sent('PATCH', /^.vehicles/)).map(({body}) => body)
  expect(instructions).toEqual([
    [{op: 'add', path: '/licensePlate', value: {number: 'QV 12'}}],
    [{op: 'remove', path: '/licensePlate'}],
  ])
  // The same reading twice, because the first call was refused and the value is therefore still
  // unsaved.
  expect((await sent('PUT', /odometer/)).map(({body}) => body)).toEqual([
    {value: 4200},
    {value: 4200},
  ])
})
