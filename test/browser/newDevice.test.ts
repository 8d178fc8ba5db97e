/*
 * Walks through adding a device to a vehicle in a real browser, by barcode or by typed digits,
 * while a simulated service answers. The tests start in `beginToAdd`, mostly by way of
 * `addDevice`, which also chooses the way of entry. `control` changes the state or the answers of
 * the service, and `journal` later tells what the application sent. The camera picture is the one
 * thing shared between the tests: `holdUpBarcode` writes it, and has to do so before the scanner
 * is opened.
 */
import {mkdtempSync, rmSync} from 'node:fs'
import {tmpdir} from 'node:os'
import {join} from 'node:path'
import type {Page} from 'playwright-core'

import {FREE_DEVICES} from '../../simulator/seed/devices'
import {vehicleId} from '../../simulator/seed/vehicles'
import {answerAlert} from './answerAlert'
import {address, control, journal, open, useApplication} from './application'
import {holdBack} from './holdBack'
import {isInSight} from './isInSight'
import {returnTo} from './returnTo'
import {eventually} from './waiting'

const folder = mkdtempSync(join(tmpdir(), 'quorvel-camera-'))
const cameraFile = join(folder, 'barcode.mjpeg')
useApplication({cameraFile})
afterAll(() => rmSync(folder, {recursive: true}))

const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true})

/** Begins with a vehicle that has no device. */
async function beginToAdd() {
  // The device is taken off before the page opens, so that the application already loads the
  // vehicle without one.
  await control('vehicle', {id: vehicleId('only'), patch: [{op: 'remove', path: '/imei'}]})
  const page = await open({as: 'sam'})
  await page.getByRole('button', {name: /^Get Started/}).click()
  return page
}

async function addDevice(how: 'Scan Now' | 'Enter IMEI') {
  const page = await beginToAdd()
  if (how === 'Scan Now') await holdUpBarcode(page)
  await button(page, how).click()
  return page
}

/**
 * Draws the barcode in a second tab and stores its picture as the camera's film. A single JPEG
 * picture is also a Motion JPEG stream of one frame. The type is named because Playwright would
 * otherwise derive it from the extension, which is `.mjpeg` here.
 */
async function holdUpBarcode(page: Page) {
  const label = await page.context().newPage()
  await label.goto(address(`/sim/barcode/${FREE_DEVICES.free.imei}`))
  await label.screenshot({type: 'jpeg', path: cameraFile})
  await label.close()
}

const hasFocus = (page: Page, name: string) =>
  page.getByRole('textbox', {name}).and(page.locator(':focus')).waitFor()

/**
 * Keys go to whatever has the focus, so typing too early would lose digits. Only the first field
 * is waited for: the application itself has to pass the focus on.
 */
async function type(page: Page, digits: string) {
  await hasFocus(page, 'Digit 1')
  await page.keyboard.type(digits)
}

const seeInstallation = (page: Page) =>
  page.getByRole('heading', {name: 'Install & Activate'}).waitFor()

/**
 * The number follows the first asterisk of the path, so one that ends in `*777303` yields
 * '777303'. Other calls yield an empty list, which `flatMap` drops.
 */
const sentNumbers = async () =>
  (await journal()).flatMap(({method, path}) =>
    method === 'PUT' && path.includes('/imeis/') ? [path.split('*')[1]] : [],
  )

test('a device is found by its barcode, also after failures that the user has put aside', async () => {
  // Three look-ups fail and three alerts are cancelled. Nothing is pressed in between, so the
  // scanner has to go on by itself until the fourth look-up succeeds.
  await control('rule', {path: '/devices/lookup', status: 500, times: 3})
  const page = await addDevice('Scan Now')
  for (const message of [
    'Unable to add this device, please try again.',
    'Unable to add this device, please try again.',
    'We are unable to activate this device. Please contact support below.',
  ]) {
    await answerAlert(page, message, 'Cancel')
  }
  await page.getByText(`IMEI: ${FREE_DEVICES.free.imei}`).waitFor()
  // A phone held sideways has room for all that is offered.
  await page.setViewportSize({width: 844, height: 390})
  const retry = button(page, 'Scanned the wrong device? Retry.')
  await eventually(async () => expect(await isInSight(retry)).toBe(true))
  await button(page, 'Continue').click()
  await seeInstallation(page)
})

test('a barcode is read again when its look-up has ended without an answer', async () => {
  const page = await beginToAdd()
  await holdUpBarcode(page)
  const sendAnswer = await holdBack(page, '**/devices/lookup*')
  await button(page, 'Scan Now').click()
  await page.getByText('Loading...').waitFor()
  await button(page, 'Close').last().click()
  // The old video has to be gone, or the playing time checked below could be that of the first
  // scanner.
  await page.locator('video').waitFor({state: 'detached'})
  await button(page, 'Scan Now').click()
  // The new scanner asks for the same device while the service still looks for it.
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 1)
  sendAnswer()
  await page.getByText(`IMEI: ${FREE_DEVICES.free.imei}`).waitFor()
})

test('digits that several devices share are completed', async () => {
  const page = await addDevice('Enter IMEI')
  // A small phone has room for all of them.
  await page.setViewportSize({width: 320, height: 568})
  // The layout follows the new size with a delay, so the box is measured until it fits. A limit of
  // 300 leaves 20 pixels free at the right edge of 320.
  await eventually(async () => {
    const last = await page.getByRole('textbox', {name: 'Digit 6'}).boundingBox()
    expect(last!.x + last!.width).toBeLessThanOrEqual(300)
  })
  await type(page, '777303')
  await answerAlert(page, 'please try again with full IMEI', 'OK')
  await hasFocus(page, 'Full IMEI')
  // Only nine digits are typed: with the six from before they make up the fifteen of an IMEI.
  await page.keyboard.type('350457791')
  await seeInstallation(page)
  expect(await sentNumbers()).toEqual(['777303', FREE_DEVICES.twin.imei])
})

test('digits that lead to no device of the user are corrected', async () => {
  const page = await addDevice('Enter IMEI')
  await type(page, '800080')
  await answerAlert(page, 'Unable to add this device, please try again.', 'OK')
  await page.getByRole('textbox', {name: 'Digit 1'}).click()
  // Inserts all six digits at once and without key events, as pasting does, so the first field has
  // to spread them over the others.
  await page.keyboard.insertText('000109')
  await page.getByText('Device not found, please try again.').waitFor()
  await button(page, 'OK').press('Enter')
  await button(page, 'OK').waitFor({state: 'detached'})
  // Past the button that closes the screen.
  for (const _ of ['Close', 'Digit 6']) await page.keyboard.press('Tab')
  await hasFocus(page, 'Digit 6')
  // Replaces only the last digit, which turns 000109 into 000101.
  await page.keyboard.type('1')
  await seeInstallation(page)
})

test('a device leaves another vehicle only when its user agrees', async () => {
  await control('fleet', {user: 'sam@quorvel.example', count: 1})
  const page = await addDevice('Enter IMEI')
  await type(page, '000000')
  await answerAlert(page, 'from your 2024 Transit and assign it to the 2011 Cruze.', 'Cancel')
  await page.getByRole('textbox', {name: 'Digit 6'}).click()
  // The same digit once more makes the number complete again, which brings the question back.
  await page.keyboard.type('0')
  await button(page, 'Proceed').click()
  await seeInstallation(page)
  // One number in all: the attempt that was cancelled has sent nothing.
  expect(await sentNumbers()).toEqual(['000000'])
})

test('a device without a subscription gets one on the web, and is then there', async () => {
  const page = await addDevice('Enter IMEI')
  await type(page, '000202')
  // Listens before the press, because the new page could otherwise open unnoticed.
  const opening = page.context().waitForEvent('page')
  await button(page, 'Begin Activation').click()
  const shop = await opening
  await button(shop, 'Start subscription').click()
  await shop.getByText('You can return to the application').waitFor()
  await shop.close()
  await returnTo(page)
  await seeInstallation(page)
})

test('a session that ends while a request hangs leads to the sign-in', async () => {
  const page = await addDevice('Enter IMEI')
  // The function that lets the answer go is not kept, so the request hangs until the end of the
  // test. The indicator must disappear all the same.
  await holdBack(page, '**/imeis/*')
  await type(page, '000101')
  const indicator = page.getByRole('progressbar', {name: 'Loading'})
  await indicator.waitFor()
  await control('session', {user: 'sam@quorvel.example', expire: true})
  await returnTo(page)
  await page.getByText('session has expired').waitFor()
  await button(page, 'OK').click()
  await page.getByTestId('AuthenticationScreen').waitFor()
  await indicator.waitFor({state: 'detached'})
})
