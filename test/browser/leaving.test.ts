/*
 * Checks what becomes of unsaved input when a link, a push message, an expired session or a lost
 * vehicle would take the user elsewhere. The tests fill in a form, set off the departure and look
 * for the question whether to discard, or for its absence. Where the moment of saving matters,
 * holdBack keeps the request unanswered until the returned function is called, so the departure
 * falls reliably in between. The simulated service is steered from the test, through control or
 * directly through serviceBehind, and the two functions at the end open a given screen and follow
 * a push message.
 */
import type {Page} from 'playwright-core'

import {personId} from '../../simulator/seed/people'
import {vehicleId} from '../../simulator/seed/vehicles'
import {removeVehicle} from '../../simulator/service/roles'
import {openingOf} from '../tour/openingOf'
import {listedStops} from '../tour/stops'
import {answerAlert} from './answerAlert'
import {control, open, serviceBehind, useApplication} from './application'
import {holdBack} from './holdBack'
import {openMenu} from './menu'
import {canReceive} from './pushMessages'

useApplication()

test('the browser asks before a page is left that has changes which are not saved, or not yet', async () => {
  const page = await open({as: 'morgan'})
  const questions: string[] = []
  // Once there is a listener, it has to answer each dialog, or the page stays blocked. Dismissing
  // a beforeunload dialog means staying on the page.
  page.on('dialog', dialog => {
    questions.push(dialog.type())
    return dialog.dismiss()
  })
  const leave = () => page.evaluate(() => window.location.assign('/'))
  await openMenu(page)
  await page.getByRole('button', {name: /^Units/}).click()
  await page.getByRole('button', {name: 'km/L'}).click()
  // Save can be pressed only after the change has been taken in; leaving earlier might raise no
  // question.
  await page.getByRole('button', {name: 'Save', disabled: false}).waitFor()
  await leave()
  expect(questions).toEqual(['beforeunload'])

  const letGo = await holdBack(page, '**/useraccounts?*')
  // The wait is set up before the click, because it sees only requests that are sent after it has
  // begun.
  const sending = page.waitForRequest(request => request.method() === 'PATCH')
  await page.getByRole('button', {name: 'Save'}).click()
  await sending
  // Whatever is chosen now would be lost.
  const other = page.getByRole('button', {name: 'MPG', includeHidden: true})
  // The button is found although it is hidden from assistive technology, and has to lie within an
  // inert part.
  await other.and(page.locator('[inert] *')).waitFor()
  await leave()
  expect(questions).toEqual(['beforeunload', 'beforeunload'])

  letGo()
  await page.getByTestId('UnitsScreen').waitFor({state: 'detached'})
  // If the page still held unsaved changes, this reload would add a third question to the list.
  await page.reload()
  expect(questions).toHaveLength(2)
})

test('only its user closes a half-filled form', async () => {
  const page = await open({as: 'morgan', size: 'tablet'})
  await canReceive()
  await page.getByRole('button', {name: 'Care', exact: true}).first().click()
  await page.getByRole('button', {name: 'Create Care Event'}).click()
  const service = page.getByPlaceholder('Service', {exact: true})
  await service.fill('Coolant')

  // Neither a press near the corner of the window nor Escape may close the form; the value is
  // checked at the start of the loop below.
  await page.mouse.click(5, 5)
  await page.keyboard.press('Escape')
  // What opens over the form discards nothing.
  await followPushMessage(page, '/payment-failure')
  await page.getByTestId('MyQuorvelAccountScreen').waitFor()
  await page.getByRole('button', {name: 'Dismiss'}).click()
  await page.getByTestId('MyQuorvelAccountScreen').waitFor({state: 'detached'})
  // The first answer keeps the form, so the second round finds the same text and is asked again;
  // the second answer closes it.
  for (const answer of ['Keep Editing', 'Discard']) {
    expect(await service.inputValue()).toBe('Coolant')
    await followPushMessage(page)
    await page.getByRole('button', {name: answer}).click()
  }
  await service.waitFor({state: 'detached'})
})

// Each row names an event, the alert it leads to, how often it is repeated, and a button that
// shows where the user ends up. A vehicle can be taken away only once, whereas a refused save can
// be tried again.
test.each([
  {
    event: 'its vehicle is taken away',
    // Changes the data of the simulated service directly, without a request from the page.
    async happen() {
      const service = serviceBehind()
      removeVehicle(service, service.data.vehicles.get(vehicleId('pickup'))!)
    },
    told: 'The vehicle, 2015 Ford F-150, you had selected is no longer available.',
    times: 1,
    leadsTo: 'Blue Comet',
  },
  {
    event: 'the session has expired',
    // The press on Save belongs to the event: it makes the application turn to the service with
    // the expired session.
    async happen(page: Page) {
      await control('session', {user: personId('morgan'), expire: true})
      await page.getByRole('button', {name: 'Save', exact: true}).click()
    },
    told: 'It looks like your session has expired.',
    times: 2,
    leadsTo: 'Create Account',
  },
])('a form stays until its user has read that $event, and has left it', async row => {
  const page = await open({href: `/${vehicleId('pickup')}/home?tour=1`, as: 'morgan'})
  await openStop(page, 'EditRenewalScreen')
  const name = page.getByPlaceholder('Renewal Name')
  await name.fill('Plates')
  // Each round has to end with the form still open, as the next one presses Save in it again.
  for (let time = 0; time < row.times; time++) {
    await row.happen(page)
    await answerAlert(page, row.told, 'OK')
    await answerAlert(page, 'Discard changes?', 'Keep Editing')
  }
  expect(await name.inputValue()).toBe('Plates')
  // Reading all texts does not wait, so an alert left over at this moment would show up in the
  // list.
  expect(await page.getByRole('alertdialog').allInnerTexts()).toEqual([])

  await page.getByRole('button', {name: 'Cancel'}).click()
  await page.getByRole('button', {name: row.leadsTo}).first().waitFor()
})

test('what is being saved can no longer be discarded, unless the service refuses it', async () => {
  const page = await open({as: 'morgan'})
  await canReceive()
  await openMenu(page)
  await page.getByRole('button', {name: /^Units/}).click()
  await page.getByRole('button', {name: 'km/L'}).click()
  // The order is essential: the request has been sent but not answered when the message is
  // followed, and the answer is let through only after the check that no question has appeared.
  const leaveWhileSaving = async () => {
    const letGo = await holdBack(page, '**/useraccounts?*')
    const sending = page.waitForRequest(request => request.method() === 'PATCH')
    await page.getByRole('button', {name: 'Save'}).click()
    await sending
    await followPushMessage(page)
    expect(await page.getByText('Discard changes?').count()).toBe(0)
    letGo()
  }
  // The rule holds for one request. The first save is refused with 422 and the second, in the same
  // form, goes through.
  await control('rule', {method: 'PATCH', path: '/useraccounts', status: 422, times: 1})
  await leaveWhileSaving()
  await answerAlert(page, 'Unable to change units', 'OK')
  // After the refusal the changes are unsaved again, so the departure that was waiting now raises
  // the question.
  await answerAlert(page, 'Discard changes?', 'Keep Editing')

  // This time the save succeeds, and the message leads to its screen without a question.
  await leaveWhileSaving()
  await page.getByTestId('BatteryStatusScreen').waitFor()
  expect(await page.getByText('Discard changes?').count()).toBe(0)
})

test('a link waits until the details of a new vehicle are saved, and then leads away from the next step', async () => {
  const page = await open({href: '/?tour=1', as: 'morgan'})
  const errors: string[] = []
  // Collects exceptions that nothing in the page has caught; the list is compared with an empty
  // one at the end.
  page.on('pageerror', ({message}) => errors.push(message))
  await canReceive()
  await openStop(page, 'AddVehicleDetailsScreen')
  await page.getByRole('textbox', {name: 'Enter vehicle nickname'}).fill('Red Comet')
  const letGo = await holdBack(page, `**/vehicles/${vehicleId('commuter')}*`)
  const sending = page.waitForRequest(request => request.method() === 'PATCH')
  await page.getByRole('button', {name: 'Next'}).click()
  await sending
  // The link is followed while the save is unanswered. Only after letGo can the application move
  // on, and it has to end at the target of the link.
  await followPushMessage(page)
  letGo()
  await page.getByTestId('BatteryStatusScreen').waitFor()
  expect(errors).toEqual([])
})

test('a push message leads away from a pressed screen whose code is still loading', async () => {
  const page = await open({as: 'morgan'})
  // The code is held back before the reload, so that the fresh page cannot have loaded it yet.
  const letGo = await holdBack(page, '**/laterCode*.js')
  await page.reload()
  await canReceive()
  // Leaves out whatever lies inside an inert element, so that first() picks a button that can be
  // used.
  const inReach = page.locator(':not([inert] *)')
  await page.getByRole('button', {name: 'Notifications'}).and(inReach).first().click()
  const message = {title: 'News', body: 'Press', href: `/${vehicleId('commuter')}/battery`}
  await control('push', {user: personId('morgan'), message})
  // Not by a hand that waits until the pressed screen is there.
  await page.waitForFunction(() => {
    // Runs repeatedly until the button exists. The run that finds it clicks it from within the
    // page and, by returning true, ends the repetition, so there is exactly one click.
    const buttons = [...document.querySelectorAll<HTMLElement>('dialog button')]
    const show = buttons.find(({textContent}) => textContent === 'Show')
    show?.click()
    return show !== undefined
  })
  letGo()
  await page.getByTestId('BatteryStatusScreen').waitFor()
  expect(await page.getByText('Whoops!').count()).toBe(0)
})

/**
 * Needs a page opened with tour=1 in its address, as both callers do, and waits until the guide
 * lists more than one open screen. The opening is worked out here from the service's present data
 * and handed over as an argument, because a function run in the page cannot see variables of the
 * test.
 */
async function openStop(page: Page, screen: string) {
  await page.waitForFunction(() => tourGuide && tourGuide.listOpen().length > 1)
  const stop = listedStops.find(({name}) => name === screen)!
  const opening = openingOf(stop, serviceBehind().data)
  await page.evaluate(opened => tourGuide!.open(opened), opening)
}

/**
 * Sends the message to Morgan and presses Show in the notice that appears. The tests call
 * canReceive beforehand, so that the page is ready for it. Without an href, the message leads to
 * the battery screen of the commuter vehicle.
 */
async function followPushMessage(page: Page, href = `/${vehicleId('commuter')}/battery`) {
  const message = {title: 'News', body: 'Press to see more', href}
  await control('push', {user: personId('morgan'), message})
  await page.getByRole('button', {name: 'Show'}).click()
}
