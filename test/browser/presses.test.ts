import type {Page} from 'playwright-core'

import {vehicleId} from '../../simulator/seed/vehicles'
import {control, journal, open, useApplication} from './application'
import {tapTwice} from './hands'
import {openVehicleMenu} from './menu'
import {restingPlace} from './waiting'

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
