import type {Page} from 'playwright-core'

import {paintPhoto} from '../../simulator/pictures/vehiclePictures'
import {VINS} from '../../simulator/seed/devices'
import {vehicleId} from '../../simulator/seed/vehicles'
import {address, control, journal, open, useApplication} from './application'
import {holdBack} from './holdBack'
import {openVehicleMenu} from './menu'
import {type Person, signIn} from './session'
import {eventually, restingPlace} from './waiting'

useApplication()

const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true})
const field = (page: Page, name: string) => page.getByRole('textbox', {name})
const reached = (page: Page, screen: string) => page.getByTestId(screen).waitFor()

const calls = async (method: string, path: RegExp) =>
  (await journal()).filter(call => call.method === method && path.test(call.path))

async function answerAlert(page: Page, title: string, answer = 'OK') {
  await page.getByRole('heading', {name: title, exact: true}).waitFor()
  await button(page, answer).click()
}

async function choosePhoto(page: Page, press: string) {
  const choosing = page.waitForEvent('filechooser')
  await button(page, press).click()
  const photo = paintPhoto({width: 80, height: 60, isRound: false})
  await (await choosing).setFiles({name: 'car.png', mimeType: 'image/png', buffer: photo})
  await page.getByRole('slider', {name: 'Zoom'}).fill('2')
  await button(page, 'Choose').click()
}

async function addFirstVehicle(page: Page) {
  await field(page, 'vehicle VIN').fill(VINS.decodable)
  await page.getByText('Match Found: 2021 Honda Accord').waitFor()
  await button(page, 'Next').click()
  await reached(page, 'AddVehicleDetailsScreen')
}

test('a vehicle gets the model of its final VIN, although the look-up of an earlier one is still open', async () => {
  const page = await open({as: 'noor'})
  const model = {year: 2019, make: 'Mazda', name: 'CX-5'}
  const vin = 'JM3KFBDM5K0567890'
  await control('rule', {path: `/vehicles/decoder/${VINS.decodable}`, delay: 120_000})
  await control('rule', {path: `/vehicles/decoder/${vin}`, status: 200, body: {model}})

  const asked = page.waitForRequest(request => request.url().includes(VINS.decodable))
  const givenUp = page.waitForEvent('requestfailed', {
    predicate: request => request.url().includes(VINS.decodable),
  })
  await field(page, 'vehicle VIN').fill(VINS.decodable)
  await asked
  await field(page, 'vehicle VIN').fill('jm3-kfbdm 5ko 567890')
  await givenUp
  await page.getByText('Match Found: 2019 Mazda CX-5').waitFor()
  await button(page, 'Next').click()
  await reached(page, 'AddVehicleDetailsScreen')
  const [created] = await calls('POST', /^\/vehicles$/)
  expect(created?.body).toEqual({vin, model})
})

test('a VIN is decoded as soon as the service can be reached', async () => {
  const page = await open({as: 'noor'})
  await control('rule', {path: '/vehicles/decoder/*', status: 503, times: 1})
  const failed = page.waitForResponse(answer => answer.status() === 503)
  await field(page, 'vehicle VIN').fill(VINS.decodable)
  await failed
  // The application notices this with its next ping.
  await page.getByText('Match Found: 2021 Honda Accord').waitFor()
})

/** From another phone. */
async function send(person: Person, path: string, body: object) {
  const headers = {
    authorization: await signIn(address(''), person),
    'content-type': 'application/json',
  }
  const answer = await fetch(address(path), {method: 'POST', headers, body: JSON.stringify(body)})
  expect(answer.status).toBe(200)
}

test('a user without vehicles goes on when somebody shares one', async () => {
  const page = await open({as: 'noor'})
  await reached(page, 'NoVehiclesScreen')
  const email = 'noor@quorvel.example'
  await send('morgan', '/share', {vehicleId: vehicleId('family'), email, role: 'viewer'})
  await button(page, 'Family Bus').last().waitFor()
  await page.getByTestId('NoVehiclesScreen').waitFor({state: 'detached'})
})

test('a first vehicle is set up although the answer to its creation never arrived', async () => {
  const page = await open({as: 'noor'})
  await field(page, 'vehicle VIN').fill(VINS.withoutModel)
  await button(page, 'Next').click()
  await answerAlert(page, `Please verify ${VINS.withoutModel}`, 'Continue')
  await reached(page, 'NoVehicleMakeModelYearScreen')
  const model = {make: 'Saab', name: '900', year: 1999}
  await send('noor', '/vehicles', {vin: VINS.withoutModel, vinNotDecodable: true, model})
  await button(page, 'Back').click()
  await reached(page, 'AddVehicleDetailsScreen')
  // The map below names it too, sooner or later.
  await page.getByRole('heading', {name: '1999 Saab 900'}).waitFor()
})

test('a VIN that tells no model is asked for it, one vehicle is created, and the map turns to it', async () => {
  const page = await open({as: 'morgan'})
  await button(page, 'Search vehicles').click()
  await button(page, 'Add Vehicle').click()
  await field(page, 'vehicle VIN').fill(VINS.withoutModel)
  await button(page, 'Next').click()
  await answerAlert(page, `Please verify ${VINS.withoutModel}`, 'Continue')

  await reached(page, 'AddVehicleMakeModelYearScreen')
  const next = button(page, 'Next').last()
  await next.click()
  await page.getByText('Required').nth(2).waitFor()
  await field(page, 'vehicle make').fill(' Saab ')
  await field(page, 'vehicle model').fill('900')
  await field(page, 'Year').fill('1999')
  const letGo = await holdBack(page, /\/vehicles(\?|$)/)
  await next.dblclick()
  letGo()
  await reached(page, 'AddVehicleDetailsScreen')
  const created = await calls('POST', /^\/vehicles$/)
  expect(created.map(({body}) => body)).toEqual([
    {
      vin: VINS.withoutModel,
      vinNotDecodable: true,
      model: {make: 'Saab', name: '900', year: 1999},
    },
  ])

  await page.locator('body').press('Escape')
  await button(page, '1999 Saab 900').and(page.locator(':not([inert] *)')).waitFor()
})

test('details that did not arrive keep the form open, and are sent again without the photo', async () => {
  const page = await open({as: 'noor'})
  await addFirstVehicle(page)
  await choosePhoto(page, 'Photos')
  await page.getByRole('img', {name: 'Chosen photo'}).waitFor()
  await field(page, 'vehicle nickname').fill('Rusty')
  await control('rule', {method: 'PATCH', path: '/vehicles/*', status: 500, times: 1})
  await button(page, 'Next').click()
  await answerAlert(page, 'Sorry')

  await button(page, 'Next').click()
  await reached(page, 'AssociateImeiScreen')
  const uploads = await calls('POST', /photobase64$/)
  expect(uploads.map(({body}) => body)).toEqual([
    {image: expect.stringMatching(/^data:image\/jpg;base64,/)},
  ])
  expect(await calls('PATCH', /^\/vehicles\//)).toHaveLength(2)
})

test('an emblem takes on each colour under the finger, and is saved on the way to the device', async () => {
  // The emblem of a new vehicle has no colours then.
  await control('other-forms', {areUsed: true})
  const page = await open({as: 'noor'})
  await addFirstVehicle(page)
  await button(page, 'Next').click()
  await reached(page, 'NewVehicleAvatarBuilderScreen')
  await page.getByText('Emblem', {exact: true}).click()
  await page.getByRole('button', {name: 'Red'}).last().click()
  const red = '#cf0a2c'
  await page.locator(`feFlood[flood-color="${red}"]`).last().waitFor({state: 'attached'})

  const hue = await restingPlace(page.getByRole('slider', {name: 'Hue'}).last())
  const moveTo = (part: number) => page.mouse.move(hue.x + hue.width * part, hue.y + hue.height / 2)
  await moveTo(0.5)
  await page.mouse.down()
  // Already the press picks one.
  let color = await anotherEmblemColor(page, red)
  for (const part of [0.6, 0.7, 0.8]) {
    await moveTo(part)
    color = await anotherEmblemColor(page, color)
  }
  await page.mouse.up()

  // In a low window, where there is no room below the emblem, the colours are beside it.
  await page.setViewportSize({width: 844, height: 390})
  await eventually(async () => {
    const swatch = await page.getByRole('button', {name: 'Red'}).last().boundingBox()
    const next = await button(page, 'Next').last().boundingBox()
    expect(swatch!.y + swatch!.height).toBeLessThan(next!.y)
  })
  await button(page, 'Next').last().click()
  await reached(page, 'AssociateImeiScreen')
  const [saved] = await calls('PUT', /avatar$/)
  expect(saved?.body).toEqual({
    templateUrl: '/emblems/sedan',
    foregroundColor: color,
    backgroundColor: '#949ba8',
  })

  // The device can wait.
  await button(page, 'Skip').last().click()
  await page.getByTestId('AssociateImeiScreen').waitFor({state: 'detached'})
})

/** Waits until the emblem is not drawn in this colour any more. */
async function anotherEmblemColor(page: Page, color: string) {
  const drawn = await page.waitForFunction(before => {
    const now = [...document.querySelectorAll('feFlood')].at(-1)?.getAttribute('flood-color')
    return now !== before && now
  }, color)
  return String(await drawn.jsonValue())
}

const currentCard = (page: Page) =>
  page.getByRole('region', {name: 'Vehicles'}).locator(':not([inert] *)')

async function openVehicle() {
  const page = await open({as: 'morgan'})
  await openVehicleMenu(page)
  await button(page, 'Vehicle Details').click()
  return page
}

test('a photo shows at once on the page of its vehicle, and on the card unless it is refused', async () => {
  const page = await openVehicle()
  const picture = button(page, 'Change picture')
  const preview = picture.locator('img[src^="data:"]')

  const upload = {method: 'POST', path: '/vehicles/*/photobase64'}
  await control('rule', {...upload, status: 500, times: 1})
  const letGo = await holdBack(page, '**/photobase64*')
  await picture.click()
  await choosePhoto(page, 'Choose Photo')
  await preview.waitFor()
  letGo()
  await answerAlert(page, 'Oops!')
  await preview.waitFor({state: 'detached'})

  await picture.click()
  await choosePhoto(page, 'Choose Photo')
  await preview.waitFor()
  await button(page, 'Back').click()
  const before = 'emblem-blue-comet'
  await currentCard(page)
    .and(page.locator(`img[src*="/avatar/"]:not([src*="${before}"])`))
    .waitFor()
})

test('a refused photo is reported after the user has left the page of the vehicle', async () => {
  const page = await openVehicle()
  await control('rule', {method: 'POST', path: '/vehicles/*/photobase64', status: 500})
  const letGo = await holdBack(page, '**/photobase64*')
  await button(page, 'Change picture').click()
  await choosePhoto(page, 'Choose Photo')
  await button(page, 'Back').click()
  await page.getByTestId('VehicleScreen').waitFor({state: 'detached'})
  letGo()
  await answerAlert(page, 'Oops!')
})
