import type {Page} from 'playwright-core'

import {vehicleId} from '../../simulator/seed/vehicles'
import {control, journal, open, serviceBehind, useApplication} from './application'
import {holdBack} from './holdBack'
import {eventually, restingPlace} from './waiting'

useApplication()

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', typeof name === 'string' ? {name, exact: true} : {name})

/** Presses what opens or closes a screen. */
async function press(page: Page, name: string | RegExp) {
  await button(page, name).last().click()
}

async function openCare() {
  const page = await open({as: 'morgan'})
  await button(page, 'Care').first().click()
  await button(page, /^Brake inspection/).waitFor()
  return page
}

const sent = async (method: string) => {
  const calls = (await journal()).filter(call => call.method === method && /care/.test(call.path))
  return calls.at(-1)?.body
}

test('the distance of a service fits into its circle, up to a million miles and more', async () => {
  const [event] = serviceBehind().data.careEvents.values()
  event!.dueMiles = 1_234_000
  const page = await openCare()
  const distance = page.getByText('1234K')
  await distance.waitFor()
  expect(await distance.evaluate(text => text.scrollWidth <= text.clientWidth)).toBe(true)
})

test('a service is planned, put off, done, planned again and deleted', async () => {
  const page = await openCare()
  await press(page, 'Create Care Event')
  await page.getByPlaceholder('Service', {exact: true}).fill('Coolant')
  expect(await button(page, 'Save').isDisabled()).toBe(true)
  await page.getByPlaceholder('Service Center').fill('Harbour Garage')
  await press(page, 'Save')
  await eventually(async () =>
    expect(await sent('POST')).toMatchObject({displayName: 'Coolant', status: 'pending'}),
  )

  // What is due today is overdue by now.
  await press(page, /^Coolant, overdue/)
  await page.getByText('SERVICE DUE').waitFor()
  await press(page, 'Remind me later')
  await press(page, 'Next Week')
  await press(page, 'Save')
  await page.getByText('SERVICE DUE').waitFor({state: 'detached'})
  await press(page, 'Back')
  await press(page, /^Coolant, pending/)

  await press(page, 'Complete')
  await page.getByRole('textbox', {name: /Enter Cost of Service/}).fill('4599')
  await page.getByRole('textbox', {name: 'Mileage Completed'}).fill('20,123')
  await press(page, 'Complete')
  await page.getByText('20,123').waitFor()
  await button(page, 'Remind me later').waitFor({state: 'detached'})
  await eventually(async () =>
    expect(await sent('PATCH')).toContainEqual({op: 'add', path: '/pricePaid', value: 45.99}),
  )

  await press(page, 'Edit')
  await page.getByRole('textbox', {name: 'Due Mileage'}).fill('30000')
  await press(page, 'Save')
  await page.getByText('30,000').waitFor()
  await button(page, 'Remind me later').waitFor()

  await press(page, 'Edit')
  await control('rule', {method: 'DELETE', path: '*/careevents/*', status: 500, times: 1})
  const deleteEvent = async () => {
    await press(page, 'Delete Event')
    await press(page, 'Delete')
  }
  await deleteEvent()
  await page.getByText('Unable to delete. Please try again.').waitFor()
  await press(page, 'OK')
  await button(page, 'Save').waitFor()
  await deleteEvent()
  await page.getByText('Blue Comet Care').waitFor()
  await button(page, /^Coolant/).waitFor({state: 'detached'})
})

test('a form that was open when the page was loaded again holds the same service', async () => {
  const page = await openCare()
  await press(page, /^Brake inspection/)
  await press(page, 'Edit')
  const name = page.getByPlaceholder('Service', {exact: true})
  await name.waitFor()
  await page.reload()
  await name.waitFor()
  expect(await name.inputValue()).toMatch(/^Brake\sinspection$/)
})

test('a service that is deleted after its form was closed is left behind', async () => {
  const page = await openCare()
  await press(page, /^Brake inspection/)
  await press(page, 'Edit')
  const letGo = await holdBack(page, '**/careevents/*')
  await press(page, 'Delete Event')
  await press(page, 'Delete')
  await press(page, 'Cancel')
  await page.getByText('SERVICE DUE').waitFor()
  letGo()
  await page.getByText('Blue Comet Care').waitFor()
  await button(page, /^Brake inspection/).waitFor({state: 'detached'})
})

test('a service is skipped, unless that fails', async () => {
  const page = await openCare()
  await press(page, /^Brake inspection/)
  const skip = async () => {
    await press(page, 'Skip this Care Event')
    await press(page, 'Skip')
  }
  await control('rule', {method: 'PATCH', path: '*/careevents/*', status: 500, times: 1})
  await skip()
  await page.getByText('Unable to skip. Please try again.').waitFor()
  await press(page, 'OK')
  await skip()
  await button(page, /^Brake inspection, skipped/).waitFor()
})

test('in a long care plan the keys lead where they point', async () => {
  const {careEvents} = serviceBehind().data
  const [event] = careEvents.values()
  for (let number = 10; number < 40; number++) {
    const _id = `old ${number}`
    const dueDate = `20${number}-03-01T12:00:00.000Z`
    careEvents.set(_id, {...event!, _id, dueDate, displayName: `Service of 20${number}`})
  }
  const page = await open({as: 'morgan'})
  await button(page, 'Care').first().click()
  const oldest = button(page, /^Service of 2010/)
  await oldest.focus()
  const placeAfter = async (key: string) => {
    await page.keyboard.press(key)
    return (await restingPlace(oldest)).y
  }
  const lowest = await placeAfter('End')
  expect(await placeAfter('ArrowUp')).toBeGreaterThan(lowest)
  expect(await placeAfter('PageDown')).toBe(lowest)
})

test('a viewer of a vehicle sees its services, and cannot change them', async () => {
  const role = {user: 'morgan@quorvel.example', role: 'viewer'}
  await control('vehicle', {id: vehicleId('commuter'), patch: [], role})
  const page = await openCare()
  expect(await button(page, 'Create Care Event').count()).toBe(0)
  await press(page, /^Brake inspection/)
  await page.getByText('SERVICE DUE').waitFor()
  for (const name of ['Edit', 'Complete', 'Remind me later', 'Skip this Care Event']) {
    expect(await button(page, name).count()).toBe(0)
  }
})
