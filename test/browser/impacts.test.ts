/*
 * Follows an impact from the link or push message that announces it to the call for help, and then
 * the settings that decide who is told about one. The tests work from both ends: they press what
 * the page shows, and they read or change the data of the simulated service directly. Calls are
 * held back to look at the page in between, and rules make chosen calls fail. What the page shows
 * can run ahead of what is saved, so the stored data is mostly polled.
 */
import type {Page} from 'playwright-core'

import {personId} from '../../simulator/seed/people'
import {vehicleId} from '../../simulator/seed/vehicles'
import {alertsOf} from '../../simulator/service/roles'
import {answerAlert} from './answerAlert'
import {
  address,
  control,
  hasSubscriber,
  type JournalEntry,
  journal,
  open,
  serviceBehind,
  useApplication,
} from './application'
import {holdBack} from './holdBack'
import {openSettings} from './notificationSettings'
import {canReceive} from './pushMessages'
import {returnTo} from './returnTo'
import {eventually} from './waiting'

useApplication()

/**
 * Without `.last()`, an action on two matches fails, so callers add it where a name occurs twice.
 * `exact` has no effect on a pattern.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name, exact: true})

const commuter = vehicleId('commuter')
/**
 * Looks the data up at each call and gives the object itself, so a test can change the impact in
 * place. It relies on at least one being seeded.
 */
const impact = () => [...serviceBehind().data.impacts.values()][0]!

/** Begins on a phone that knows the vehicle, as that of everybody does who gets a link to it. */
async function openVehicles() {
  const page = await open({as: 'morgan'})
  await page.getByText('Blue Comet').first().waitFor()
  return page
}

async function followLink(page: Page) {
  const {_id, eventDetails} = impact()
  const query = new URLSearchParams({eventId: _id, time: eventDetails.timestamp})
  // A full navigation: the page loads anew and has only the two parameters to find the impact by.
  await page.goto(address(`/${commuter}/drive/trip-incident?${query}`))
}

test('an impact opened by its address shows its details, and the trip when that arrives', async () => {
  // Cuts the track to four points before the page loads it. One is the impact and the other three
  // are the `Before` or `After` points counted below.
  impact().impactSummary.gps.length = 4
  const page = await openVehicles()
  const sendTrip = await holdBack(page, '**/triplegs/summary*')
  await followLink(page)
  await page.getByText('Possible left front side impact').waitFor()
  await button(page, 'Possible Impact').waitFor()
  await eventually(async () => {
    expect(await button(page, /(Before|After) Impact/).count()).toBe(3)
  })
  // Checked while the trip is still held back, to show that the details do not depend on it.
  expect(await page.getByLabel('Trip Start').count()).toBe(0)

  // Must be listening before the held call is released, as the further request for the trip may
  // follow at once.
  const askedAgain = page.waitForRequest(/triplegs\/summary\?_id=/)
  sendTrip()
  // `attached` is enough, since the marker may lie outside the visible part of the map.
  await page.getByLabel('Trip Start').waitFor({state: 'attached'})
  await askedAgain

  // On its side, a phone has no room for the map above what is told.
  await page.setViewportSize({width: 844, height: 390})
  await eventually(async () => {
    const map = await page.getByRole('region', {name: 'Map'}).last().boundingBox()
    expect([map?.height, map?.width]).toEqual([334, 469])
  })
})

test('help can be called before the impact is loaded, and a failed impact is loaded when the user returns', async () => {
  const page = await openVehicles()
  await control('rule', {path: '/vehicleevents/*', status: 404, times: 1})
  // The call waits in the browser and has not reached the service, so the 404 is used up only when
  // it is let go. The next attempt then succeeds.
  const sendAnswer = await holdBack(page, '**/vehicleevents/*')
  await followLink(page)
  await page.getByLabel('Loading the impact').waitFor()
  await button(page, 'Help').click()
  await button(page, 'Call 911').press('Escape')
  sendAnswer()
  await page.getByText('The impact could not be loaded.').waitFor()
  await returnTo(page)
  // The first and the third speed: the sentence on the page spans two seconds and leaves out the
  // value between.
  const [before, , during] = impact().impactSummary.obdSpeed
  await page.getByText(`${before} to ${during} mph in 2 seconds`).waitFor()
  await button(page, 'View Trip').click()
  await page.getByText('Trip Timeline').waitFor()
})

test('a crash reaches whoever has the application open, and leads him to help', async () => {
  const page = await openVehicles()
  // The crash is caused only after these two waits. A message sent before the page can receive it
  // might never be shown.
  await hasSubscriber(`users.${personId('morgan')}.updated`)
  await canReceive()
  const {_id} = (await control('drive', {vehicleId: commuter, action: 'impact'})) as {_id: string}
  // Found by the id that the service returned, as `impact()` would give the first one stored and
  // not the new one.
  const {address: street} = serviceBehind().data.impacts.get(_id)!.impactSummary
  await answerAlert(page, 'Impact detected', 'Cancel')
  await page.getByText('Is everyone all right?').click()
  await button(page, street.replace(', USA', '')).waitFor()
  await button(page, 'Help').click()
  // The browser hands the number to the system, which only its own protocol tells.
  const browser = await page.context().newCDPSession(page)
  // Without this the session reports no events of the page, and the promise below would never
  // resolve.
  await browser.send('Page.enable')
  const called = new Promise<string>(resolve => {
    browser.on('Page.frameRequestedNavigation', ({url}) => resolve(url))
  })
  await button(page, 'Call 911').click()
  expect(await called).toBe('tel://911')
})

/** The ids of those who are informed about impacts of the vehicle. */
const told = (id = commuter) =>
  Object.keys(alertsOf(serviceBehind().data, personId('morgan'), id)!.incidentDetection.contacts)

/**
 * Gives undefined while no such contact is stored, despite the type. Call it after the save, or
 * inside `eventually`.
 */
const findContact = (name: string) =>
  [...serviceBehind().data.contacts.values()].find(contact => contact.name === name)!

const hasSwitch = (page: Page, name: string, checked: boolean) =>
  page.getByRole('switch', {name, exact: true, checked}).waitFor()

/**
 * Also waits until the message is gone, so that a second alert with the same words is not mistaken
 * for the first. The answer is the last match because the button beneath the alert may have the
 * same name.
 */
async function confirm(page: Page, message: string | RegExp, answer = 'OK') {
  await page.getByText(message).waitFor()
  await button(page, answer).last().click()
  await page.getByText(message).waitFor({state: 'detached'})
}

test('a recipient is saved first, and then the rules of his vehicles: each may fail', async () => {
  const page = await openSettings('Impact Detection', 'SMS Alerts', 'Add Recipient')
  await page.getByPlaceholder('Recipient Name').fill('Ana Ruiz')
  expect(await button(page, 'Add').isDisabled()).toBe(true)
  await page.getByPlaceholder('Recipient Number').pressSequentially('3125550199')
  await button(page, '1 Vehicle Selected').waitFor()

  // The contact itself is refused here, so nothing is stored and the form stays open for another
  // try.
  await control('rule', {method: 'POST', path: '/contacts', status: 500, times: 1})
  await button(page, 'Add').click()
  await confirm(page, 'Unable to save. Please try again.')
  // Now the contact is saved and only the rule fails. It therefore exists, while `told()` does not
  // yet list it.
  await control('rule', {method: 'PATCH', path: '/drive-alerts/*', status: 500, times: 1})
  await button(page, 'Add').click()
  await confirm(page, /vehicle selections for the contact you've created/)
  const {_id, phoneNumber} = findContact('Ana Ruiz')
  expect([phoneNumber, told().includes(_id)]).toEqual(['+1 312-555-0199', false])

  await hasSwitch(page, 'Ana Ruiz', false)
  // Only the vehicles are changed below, and saving must succeed although any PUT of the contact
  // would fail. That shows that an unchanged contact is not sent.
  await control('rule', {method: 'PUT', path: '/contacts/*', status: 500})
  await button(page, /^Ana Ruiz/).click()
  await button(page, '0 Vehicles Selected').click()
  await button(page, 'Select All').click()
  await button(page, 'Back').last().click()
  await button(page, 'Save').click()
  await hasSwitch(page, 'Ana Ruiz', true)
  // The page shows the switch before the rules of all vehicles need to be stored, so the other
  // vehicle is polled.
  await eventually(() => expect(told(vehicleId('pickup'))).toEqual([_id]))
})

test('a refused change is reported after the next page was opened, and a new recipient still gets his vehicles', async () => {
  const page = await openSettings('Impact Detection', 'SMS Alerts')
  await control('rule', {method: 'PATCH', path: '/drive-alerts/*', status: 500, times: 1})
  const sendChange = await holdBack(page, '**/drive-alerts/*')
  await page.getByRole('switch', {name: 'Dana Reyes'}).click()
  // The switch turns while the call is still held: the page shows the wish before the service has
  // answered.
  await hasSwitch(page, 'Dana Reyes', false)
  // Keeps the new recipient unsaved until its screen is left, further down.
  const sendContact = await holdBack(page, '**/contacts*')
  await button(page, 'Add Recipient').click()
  sendChange()
  await confirm(page, /Unable to change whether Dana Reyes/)

  await page.getByPlaceholder('Recipient Name').fill('Ana Ruiz')
  await page.getByPlaceholder('Recipient Number').pressSequentially('3125550199')
  await button(page, 'Add').click()
  // Leaves while the contact is still on its way. Its vehicles can be saved only with the id from
  // that answer, so this work must outlive the screen.
  await button(page, 'Cancel').click()
  await page.getByTestId('IncidentDetectionContactAddScreen').waitFor({state: 'detached'})
  sendContact()
  await hasSwitch(page, 'Ana Ruiz', true)
  await eventually(() => expect(told()).toContain(findContact('Ana Ruiz')._id))
})

test('recipients that are switched quickly are saved one by one; a deleted one leaves the list', async () => {
  const page = await openSettings('Impact Detection', 'SMS Alerts')
  await hasSwitch(page, 'Dana Reyes', true)
  // Fails the first change to arrive, which is that of Morgan if they are sent in order.
  await control('rule', {method: 'PATCH', path: '/drive-alerts/*', status: 500, times: 1})
  const sendChanges = await holdBack(page, '**/drive-alerts/*')
  await page.getByRole('switch', {name: 'Morgan Reyes'}).click()
  await page.getByRole('switch', {name: 'Dana Reyes'}).click()
  await hasSwitch(page, 'Morgan Reyes', true)
  sendChanges()
  await hasSwitch(page, 'Morgan Reyes', false)
  // Empty means that the refused addition was not carried along in the second change, and that the
  // removal was saved all the same.
  await eventually(() => expect(told()).toEqual([]))
  await hasSwitch(page, 'Dana Reyes', false)

  await button(page, /^Dana Reyes/).click()
  await control('rule', {method: 'DELETE', path: '/contacts/*', status: 500, times: 1})
  const deleteContact = async () => {
    await button(page, 'Delete Contact').click()
    await confirm(page, 'Delete “Dana Reyes”', 'Delete Contact')
  }
  await deleteContact()
  await confirm(page, 'Unable to delete Contact. Please try again.')
  // The rule was good for one failure, so the same steps now go through and lead back to the list.
  await deleteContact()
  await button(page, /^Dana Reyes/).waitFor({state: 'detached'})
})

test('detection is switched on for all vehicles, and failures are reported', async () => {
  // Asks the data of the service and not the switch, because the two may differ while a change is
  // under way or after it failed.
  const isOn = (id = commuter) =>
    alertsOf(serviceBehind().data, personId('morgan'), id)!.incidentDetection.enabled
  const page = await openSettings('Impact Detection')
  const name = 'Impact Detection & Notification'
  // Expects detection to be off: it waits for that state first, as otherwise the press would
  // switch it off and no question would appear.
  const turnOn = async (answer: string) => {
    await hasSwitch(page, name, false)
    await page.getByRole('switch').click()
    await confirm(page, /enable Impact Detection for all/, answer)
  }
  await page.getByRole('switch', {checked: true}).click()
  await button(page, /^SMS Alerts/).waitFor({state: 'detached'})
  await eventually(() => expect(isOn()).toBe(false))

  // The rules of all vehicles have to be fetched before they can be changed. If that fails, none
  // may be switched on.
  await control('rule', {method: 'GET', path: '/drive-alerts', status: 500, times: 1})
  await turnOn('Enable All')
  await confirm(page, 'An error has occurred. Please try again.')
  expect(isOn()).toBe(false)

  // Only the rule of one vehicle is refused, at each attempt. The others are saved, so the result
  // is partly on: `[true, false]`, with the failure reported and the switch of this vehicle on.
  const rules = alertsOf(serviceBehind().data, personId('morgan'), vehicleId('pickup'))!
  await control('rule', {method: 'PATCH', path: `/drive-alerts/${rules._id}`, status: 500})
  await turnOn('Enable All')
  await confirm(page, 'An error has occurred. Please try again.')
  await hasSwitch(page, name, true)
  await eventually(() => expect([isOn(), isOn(vehicleId('pickup'))]).toEqual([true, false]))
})

test('a recipient can be added while the rules of the vehicles cannot be loaded', async () => {
  const page = await open({as: 'morgan', href: '/?tour=1'})
  await page.waitForFunction(() => tourGuide && tourGuide.listOpen().length > 1)
  // Set only once the application has started, so that the start itself is not disturbed.
  await control('rule', {path: '/drive-alerts', status: 500})
  // The function runs in the page and cannot see variables of the test, so the inputs are handed
  // over as an argument.
  await page.evaluate(
    inputs => tourGuide!.open({name: 'IncidentDetectionContactsScreen', inputs, callbacks: []}),
    {vehicleId: commuter},
  )
  await page.getByText('The settings of this vehicle could not be loaded.').waitFor()
  // Also while they are asked for again.
  const letGo = await holdBack(page, '**/drive-alerts*')
  const askedAgain = page.waitForRequest(/drive-alerts/)
  await returnTo(page)
  await askedAgain
  // A switch would claim to know whether a recipient is informed, which nobody can say before the
  // rules are loaded.
  expect(await page.getByRole('switch').count()).toBe(0)
  letGo()
  await button(page, 'Add Recipient').click()
  // With the rules loaded, one vehicle is selected at this point. Here none is, as there is
  // nothing to add the recipient to.
  await button(page, '0 Vehicles Selected').waitFor()
  await page.getByPlaceholder('Recipient Name').fill('Ana Ruiz')
  await page.getByPlaceholder('Recipient Number').fill('3125550199')
  await button(page, 'Add').click()
  // It can be pressed once all is saved.
  await button(page, /^Ana Ruiz/).click()
  const isChanged = ({method, path}: JournalEntry) =>
    method === 'PATCH' && path.startsWith('/drive-alerts')
  // Reading the rules also leaves entries in the journal, so only changes count. Saving the
  // contact must not have tried to write rules that were never loaded.
  expect((await journal()).some(isChanged)).toBe(false)
})
