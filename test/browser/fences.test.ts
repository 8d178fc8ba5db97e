import type {Page} from 'playwright-core'

import {CITY_CENTRE} from '../../simulator/city/city'
import {findPlaces} from '../../simulator/city/places'
import type {Fence} from '../../simulator/types'
import {control, journal, serviceBehind, useApplication} from './application'
import {holdBack} from './holdBack'
import {openSettings} from './notificationSettings'
import {eventually, restingPlace} from './waiting'

useApplication()

const press = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).click()

async function pickTime(page: Page, row: string, time: string) {
  await page.getByText(row).click()
  await page.getByLabel('Time', {exact: true}).fill(time)
  await press(page, 'OK')
}

/** What the service was sent last. */
const sent = (method: 'POST' | 'PUT') =>
  eventually(async () => {
    const calls = await journal()
    const last = calls.findLast(call => call.method === method && /fences/.test(call.path))
    return last!.body as Fence
  })

test('a curfew over the night is stored and shown as it was picked', async () => {
  const page = await openSettings('Curfew')
  await page.getByRole('button', {name: 'Create Curfew'}).click()
  await page.getByPlaceholder('Curfew Name').fill('Weekend nights')
  for (const day of ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday']) await press(page, day)
  await pickTime(page, 'Start Time', '22:00')
  await pickTime(page, 'End Time', '06:00')
  await press(page, 'Save')

  await page.getByText('Weekends 10:00 PM - 6:00 AM').waitFor()
  const night = {timeFrom: 22 * 3600, timeTo: 6 * 3600}
  expect((await sent('POST')).schedule).toEqual([
    {dayOfWeek: 0, ...night},
    {dayOfWeek: 6, ...night},
  ])
})

test('a new curfew appears in the list although its editor was left before it was saved', async () => {
  const page = await openSettings('Curfew')
  await press(page, 'Create Curfew')
  await page.getByPlaceholder('Curfew Name').fill('Impatient')
  const letGo = await holdBack(page, '**/fences*')
  await press(page, 'Save')
  await press(page, 'Cancel')
  await page.getByPlaceholder('Curfew Name').waitFor({state: 'detached'})
  letGo()
  await page.getByText('Impatient').waitFor()
})

test('a zone without any days tells no hours, and gets all of the first day pressed', async () => {
  const page = await openSettings('Geo-Zones')
  await page.getByRole('button', {name: 'Old school', exact: true}).click()
  await page.getByRole('button', {name: 'Schedule', exact: true}).click()
  await page.getByText('Set your Geo-Zone Schedule').waitFor()
  expect(await page.getByRole('button', {pressed: true}).count()).toBe(0)
  await press(page, 'Wednesday')
  await press(page, 'Back')
  await page.getByText('Wed 12:00 AM - 11:59 PM').waitFor()
})

test('a zone off the globe is still shown on the map', async () => {
  const zones = [...serviceBehind().data.fences.values()]
  const loc = {type: 'POINT' as const, coordinates: [91, 181] as [number, number]}
  for (const zone of zones) zone.shape = {type: 'CIRCLE', radius: 400, loc}
  const page = await openSettings('Geo-Zones')
  await page.getByRole('button', {name: 'Home'}).first().click()
  await page.getByRole('button', {name: /^Location/}).click()
  await page.getByLabel('Saved location').waitFor({state: 'attached'})
})

test('a zone goes where the map is dragged, and stays when the phone is turned', async () => {
  const page = await openSettings('Geo-Zones')
  const save = async () => {
    await press(page, 'Back')
    await press(page, 'Save')
    await page.getByText('Delete Geo-Zone').waitFor({state: 'detached'})
    return sent('PUT')
  }
  const saved = page.getByLabel('Saved location')
  const hasComeTo = (place: number) =>
    eventually(async () => {
      const {x, width} = await restingPlace(saved)
      expect(Math.abs(x + width / 2 - place)).toBeLessThan(2)
    })
  const openMap = async () => {
    await page.getByRole('button', {name: 'Home'}).first().click()
    await page.getByRole('button', {name: /^Location/}).click()
    await saved.waitFor()
  }
  const [latitude, longitude] = [CITY_CENTRE.latitude + 0.008, CITY_CENTRE.longitude - 0.012]

  // The circle has less room than it was placed in.
  await page.setViewportSize({width: 844, height: 390})
  await openMap()
  await page.setViewportSize({width: 390, height: 844})
  await hasComeTo(195)
  const loc = {type: 'POINT', coordinates: [latitude, longitude]}
  expect(await save()).toMatchObject({shape: {radius: 400, loc}, zoom: 15})

  await openMap()
  await page.setViewportSize({width: 844, height: 390})
  await hasComeTo(422)
  const {y, height} = await restingPlace(page.getByText('0.25 Miles'))
  expect(y + height).toBeLessThan(380)
  await page.setViewportSize({width: 390, height: 844})
  await hasComeTo(195)
  await page.mouse.move(300, 300)
  await page.mouse.down()
  await page.mouse.move(200, 300, {steps: 5})
  await hasComeTo(95)
  await page.mouse.up()
  // The user goes back with the next drag still under way.
  await page.mouse.down()
  await page.mouse.move(150, 300, {steps: 5})
  await hasComeTo(45)
  await page.goBack()
  await page.mouse.up()
  await press(page, 'Save')
  await page.getByText('Delete Geo-Zone').waitFor({state: 'detached'})
  const {shape, zoom} = await sent('PUT')
  const degreesPerPoint = 360 / (256 * 2 ** 15)
  expect(shape).toMatchObject({type: 'CIRCLE', radius: expect.closeTo(400, 1)})
  expect(shape?.loc.coordinates[0]).toBeCloseTo(latitude, 5)
  expect(shape?.loc.coordinates[1]).toBeCloseTo(longitude + 150 * degreesPerPoint, 5)
  expect(zoom).toBeCloseTo(15)
})

test('a new zone is placed by searching, and keeps its size, also in a turned phone', async () => {
  const page = await openSettings('Geo-Zones')
  await page.getByRole('button', {name: 'Create Geo-Zone'}).click()
  await page.getByPlaceholder('Enter name').fill('Gym')
  await page.getByText('Choose Location').click()
  await page.getByText('0.25 Miles').waitFor()
  await page.setViewportSize({width: 844, height: 390})
  await page.getByText('Search by address').click()
  const field = page.getByRole('combobox')
  await field.fill('Atlantis')
  await page.getByText('No places found').waitFor()
  await control('rule', {path: '/place/*', status: 503, times: 1})
  await field.fill('412 ce')
  await page.getByText('The search does not answer.').waitFor()
  await press(page, 'Try Again')
  await page.getByRole('option', {name: '412 Cedar St'}).waitFor()
  await field.press('ArrowDown')
  await field.press('Enter')

  await field.waitFor({state: 'detached'})
  await page.locator(':focus').getByText('Search by address').waitFor()
  await press(page, 'Back')
  await page.getByText('412 Cedar St, Chicago, IL 60601').waitFor()
  await press(page, 'Save')
  await page.getByRole('button', {name: /^Gym/}).waitFor()
  const [house] = findPlaces('412 ce')
  const {shape} = await sent('POST')
  expect(shape?.loc.coordinates[0]).toBeCloseTo(house!.latitude, 5)
  expect(shape?.loc.coordinates[1]).toBeCloseTo(house!.longitude, 5)
  const quarterMile = 402
  expect(shape).toMatchObject({radius: expect.closeTo(quarterMile, -1)})
})

test('an editor and its map know their zone also after the page was loaded again', async () => {
  const page = await openSettings('Geo-Zones')
  await page.getByRole('button', {name: 'Home'}).first().click()
  await page.getByRole('button', {name: /^Location/}).click()
  await page.getByLabel('Saved location').waitFor()
  await page.reload()
  await page.getByLabel('Saved location').waitFor()
  await press(page, 'Back')
  await page.getByText('Delete Geo-Zone').waitFor()
  expect(await page.getByPlaceholder('Enter name').inputValue()).toBe('Home')
})

test.each([
  ['Curfew', 'Nights', 'Curfew'],
  ['Geo-Zones', 'Home', 'Geo-Zone'],
])('%s: the editor closes when its record has already been deleted', async (list, name, kind) => {
  const page = await openSettings(list)
  const openEditor = () => page.getByRole('button', {name}).first().click()
  const deleteButton = page.getByText(`Delete ${kind}`, {exact: true})
  await control('rule', {path: '/fences/*', status: 404})

  await openEditor()
  await deleteButton.click()
  await press(page, 'Delete')
  await deleteButton.waitFor({state: 'detached'})
  expect(await page.getByRole('alertdialog').count()).toBe(0)

  await openEditor()
  await press(page, 'Save')
  await page.getByText(`This ${kind} no longer exists.`).waitFor()
  await press(page, 'OK')
  await deleteButton.waitFor({state: 'detached'})
})
