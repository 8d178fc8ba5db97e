import type {Page} from 'playwright-core'

import {vehicleId} from '../../simulator/seed/vehicles'
import {listedStops} from '../tour/stops'
import {walk} from '../tour/walk'
import {control, journal, open, serviceBehind, useApplication} from './application'
import {tapTwice, tapTwiceWhileBusy, untilPressesCount, useFinger} from './hands'
import {openVehicleMenu} from './menu'
import {eventually, restingPlace} from './waiting'

useApplication()

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', {name, exact: true}).and(page.locator(':not([inert] *)')).first()

describe('a second tap does not hit what the first one has brought under the finger', () => {
  test('the next step of an installation', async () => {
    await control('provisioning', {id: vehicleId('only'), step: 'PREPARATION'})
    const page = await open({as: 'sam'})
    const installed = button(page, 'Okay, I have installed Quorvel')
    await tapTwice(page, button(page, 'Okay, next step'), () => installed.waitFor())
    // Whoever has seen it can press it.
    await installed.click()
    await button(page, "I'll drive later").waitFor()
    const steps = (await journal()).flatMap(({method, path, body}) =>
      method === 'PUT' && path.startsWith('/device-provisioning/') ? [body] : [],
    )
    expect(steps).toEqual([{step: 'INSTALLATION'}, {step: 'DRIVE'}])
  })

  test('an option of a menu, or the way out beside it', async () => {
    const page = await open({as: 'morgan'})
    await button(page, 'Trips').click()
    const options = page.getByRole('dialog').getByRole('button', {name: 'Multi-select'})
    await tapTwice(page, button(page, /^More about/), () => options.waitFor())
    await options.click()
    await page.getByRole('checkbox', {checked: true}).first().waitFor()
  })

  test('the screen below the one that closes', async () => {
    const page = await open({as: 'morgan'})
    await openVehicleMenu(page)
    await button(page, 'Vehicle Details').click()
    await button(page, 'Edit').click()
    const details = page.getByRole('dialog')
    await details.getByRole('textbox').first().fill('Red Comet')
    await tapTwice(page, button(page, 'Save'), () => details.waitFor({state: 'detached'}))
    await button(page, 'Edit').click()
    await details.waitFor()
  })
})

async function openStop(name: string) {
  const page = await open({href: '/?tour=1', as: 'morgan'})
  const tour = walk(page, serviceBehind())
  await tour.begin()
  await tour.open(listedStops.find(stop => stop.name === name)!)
  return page
}

test('a busy page, on which both fingers come down before the first press, closes one screen', async () => {
  const page = await openStop('IncidentDetectionContactEditScreen')
  await tapTwiceWhileBusy(page, button(page, 'Cancel'))
  await page.getByTestId('IncidentDetectionContactEditScreen').waitFor({state: 'detached'})
  await untilPressesCount(page)
  expect(await page.evaluate(() => tourGuide!.listOpen())).toContain(
    'IncidentDetectionContactsScreen',
  )
})

test('a second tap does not undo the first where the button says the opposite by then', async () => {
  const page = await openStop('IncidentDetectionVehiclesScreen')
  const all = button(page, 'Select All')
  await tapTwice(page, all, () => all.waitFor({state: 'detached'}))
  await untilPressesCount(page)
  expect(await all.count()).toBe(0)
})

test('a second tap picks none of the colours that have appeared, and a drag does', async () => {
  const page = await openStop('SpeedBandsScreen')
  const {height, width, x, y} = await restingPlace(button(page, 'Color of the band'))
  const middle = {x: x + width / 2, y: y + height / 2}
  const colors = page.getByRole('slider', {name: 'Saturation and brightness'})
  const color = () => colors.getAttribute('aria-valuetext')
  const {tap, touch} = await useFinger(page)
  await tap(middle)
  await restingPlace(colors)
  const before = await color()
  await tap(middle, 250)
  expect(await color()).toBe(before)

  await touch('touchStart', middle, 300)
  await touch('touchMove', {...middle, x: middle.x - 40}, 320)
  await touch('touchEnd', middle, 340)
  await eventually(async () => expect(await color()).not.toBe(before))
})

test('a second tap leaves the focus where the first has put it', async () => {
  const page = await openStop('IncidentDetectionContactsScreen')
  const name = page.getByPlaceholder('Recipient Name')
  const hasFocus = () =>
    eventually(async () =>
      expect(await name.evaluate(field => field === document.activeElement)).toBe(true),
    )
  await tapTwice(page, button(page, 'Add Recipient'), hasFocus)
  await hasFocus()
  expect(await page.getByText('Name is required.').count()).toBe(0)
})

test('faded controls can be pressed once they are visible again, and the map beside them always', async () => {
  const page = await open({as: 'morgan'})
  await button(page, 'Trips').click()
  const trips = page.getByRole('region', {name: 'Trip Timeline'})
  await trips.getByRole('button', {name: 'Resize'}).click()
  const settings = page.getByRole('button', {name: 'Map settings', includeHidden: true})
  await page.locator('[inert]').filter({has: settings}).last().waitFor({state: 'attached'})
  await button(page, 'Back to the vehicle').click()
  await button(page, 'Map settings').click()
  await button(page, 'Close').click()

  await button(page, 'Show my location').click()
  const {x, y, height} = await restingPlace(button(page, 'Directions to Vehicle'))
  const beside = await page.evaluate(
    ([left, top]) => document.elementFromPoint(left!, top!)!.tagName,
    [x - 20, y + height / 2],
  )
  expect(beside).toBe('CANVAS')
})
