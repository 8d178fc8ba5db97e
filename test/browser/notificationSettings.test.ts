/*
 * Changes notification settings with the mouse and compares what the screen shows with what the
 * service receives. `openSettings` leads to a form, `drag` moves a handle and tells its value, and
 * `sentBody` finds the saved request in the journal. Rules given to `control` make the service
 * answer with nothing or with a failure.
 */
import type {Page} from 'playwright-core'

import {control, journal, useApplication} from './application'
import {openSettings} from './notificationSettings'
import {eventually, restingPlace} from './waiting'

useApplication()

/**
 * The name may be any part of the label, in upper or lower case, so several buttons can match. The
 * last one is taken.
 */
const button = (page: Page, name: string) => page.getByRole('button', {name}).last()
const slider = (page: Page, name: string) => page.getByRole('slider', {name, exact: true})

/** Drags a handle with the mouse, and returns its value after the release. */
async function drag(page: Page, name: string, across: number, down: number) {
  const handle = slider(page, name)
  const {x, y, width, height} = await restingPlace(handle)
  const [left, top] = [x + width / 2, y + height / 2]
  await page.mouse.move(left, top)
  await page.mouse.down()
  await page.mouse.move(left + across, top + down, {steps: 5})
  // The value is read while the mouse button is still down, once the handle has come to rest.
  // `parseInt` keeps the leading number and drops a unit behind it.
  await restingPlace(handle)
  const value = Number.parseInt((await handle.getAttribute('aria-valuetext'))!)
  await page.mouse.up()
  return value
}

/**
 * As long as no such call is in the journal, reading `body` of undefined throws, and `eventually`
 * tries again.
 */
const sentBody = (method: string, path: RegExp) =>
  eventually(async () => {
    const calls = await journal()
    return calls.find(call => call.method === method && path.test(call.path))!.body
  })

test('speed bands are added and saved as they are at the moment of the press', async () => {
  const page = await openSettings('Speed', 'Speed Bands')
  await button(page, 'Remove Band').click()
  const fifth = await drag(page, 'Band 5', 25, 10)
  await button(page, 'Add New Band').click()
  expect(fifth).toBeGreaterThan(60)
  const sixth = await drag(page, 'Band 6', 25, 20)
  // The lower bands are 15 apart. A sixth band exactly 15 above the fifth would only continue that
  // row, so a greater distance shows that the drag has counted.
  expect(sixth).toBeGreaterThan(fifth + 15)
  await button(page, 'Save').click()
  expect(await sentBody('PUT', /speedbands/)).toMatchObject({
    bands: [0, 15, 30, 45, fifth, sixth].map(speed => ({speed})),
  })
  await page.getByText('Excessive Speed').waitFor()
})

test('a vehicle without a record of speed bands has settings, and gets a record', async () => {
  await control('rule', {method: 'GET', path: '*/speedbands', body: []})
  const page = await openSettings('Speed', 'Speed Bands')
  await button(page, 'Add New Band').click()
  await button(page, 'Save').click()
  // With no record to replace, the form is sent by POST instead of PUT. `toMatchObject` also
  // compares the length of a list, so there must be exactly one band.
  expect(await sentBody('POST', /speedbands/)).toMatchObject({
    bands: [{speed: 0, color: '#ff9001'}],
  })
})

test('a refused change stays in its form, and can be saved once more', async () => {
  const page = await openSettings('Rapid Acceleration')
  await page.getByRole('switch').click()
  await button(page, 'LIGHT').click()
  // Only the first attempt fails. The second press of Save follows without another change, so the
  // form must have kept both the switch and the level.
  await control('rule', {method: 'PATCH', path: '/drive-alerts/*', status: 500, times: 1})
  await button(page, 'Save').click()
  await page.getByText('Unable to save. Please try again.').waitFor()
  await button(page, 'OK').click()
  await button(page, 'Save').click()
  await page.getByRole('button', {name: 'Rapid Acceleration Light On'}).waitFor()
})

test('handles of a range that meet are parted', async () => {
  const page = await openSettings('Trip Fuel Economy')
  const first = await restingPlace(slider(page, 'First limit'))
  const second = await restingPlace(slider(page, 'Second limit'))
  // The first handle is dropped exactly on the second. If both meet at 30, the range has to read
  // 20–30 afterwards.
  const met = await drag(page, 'First limit', second.x - first.x, second.y - first.y)
  await page.getByText(`${met - 10}–${met}`).waitFor()
})
