import type {Page} from 'playwright-core'

import {control, journal, open, serviceBehind, useApplication} from './application'
import {openMenu} from './menu'
import {returnTo} from './returnTo'
import {eventually, restingPlace} from './waiting'

useApplication()

const press = (page: Page, name: string) =>
  page.getByRole('button', {name, exact: true}).last().click()

async function openSheet(page: Page) {
  await openMenu(page)
  await page.getByRole('button', {name: 'We Listen'}).click()
}

const answersToReview = async () =>
  (await journal()).filter(
    ({method, path}) => method === 'POST' && path === '/useraccounts/reviews',
  )

async function openForm() {
  const page = await open({as: 'morgan'})
  await openSheet(page)
  await press(page, 'Give Feedback')
  return {page, form: page.frameLocator('iframe')}
}

test('the feedback form loads anew after a failure, keeps what is typed when the session is renewed, and closes itself', async () => {
  await control('rule', {method: 'GET', path: '/forms/feedback', status: 503, times: 1})
  const {page, form} = await openForm()
  await page.getByText('The screen didnʼt load correctly.').waitFor()
  await press(page, 'Reload')
  const text = form.getByLabel('What should we know?')
  await text.fill('The map is lovely')
  const isLeft = () => window.dispatchEvent(new Event('beforeunload', {cancelable: true}))
  expect(await page.evaluate(isLeft)).toBe(false)

  // Coming back to the application renews the authorization, and with it the token.
  const session = await page.evaluate(() => localStorage.getItem('authorization'))
  await returnTo(page)
  await page.waitForFunction(before => localStorage.getItem('authorization') !== before, session)
  expect(await text.inputValue()).toBe('The map is lovely')
  await form.getByRole('button', {name: 'Send'}).click()
  await page.getByTestId('JotFormScreen').waitFor({state: 'detached'})
  expect(serviceBehind().data.feedback).toMatchObject([
    {form: 'feedback', text: 'The map is lovely'},
  ])
  expect(await answersToReview()).toEqual([])
})

test('what another server answers in place of the form can be loaded again', async () => {
  const page = await open({as: 'morgan'})
  await page.route('**/forms/feedback*', route => route.fulfill({body: 'Bad gateway'}), {times: 1})
  await openSheet(page)
  await press(page, 'Give Feedback')
  await press(page, 'Reload')
  await page.frameLocator('iframe').getByLabel('What should we know?').waitFor()
})

test('a user who dismisses the form is not asked for a review', async () => {
  const {page, form} = await openForm()
  await form.getByLabel('What should we know?').waitFor()
  await press(page, 'Dismiss')
  await page.getByTestId('JotFormScreen').waitFor({state: 'detached'})
  await eventually(async () =>
    expect(await answersToReview()).toMatchObject([{body: {response: 'ignored'}}]),
  )
})

test('in a low window all of the sheet can be reached', async () => {
  const page = await open({as: 'morgan'})
  await page.setViewportSize({width: 844, height: 390})
  await openSheet(page)
  await eventually(async () => {
    const {y} = await restingPlace(page.getByText('We love feedback!'))
    expect(y).toBeGreaterThan(40)
  })
  await page.getByRole('switch', {name: /^Shake device/}).click()
})

test('an iPhone is asked whether shakes may be felt, and the switch shows its answer', async () => {
  const page = await open({as: 'morgan'})
  const askedTimes = await page.evaluateHandle(() => {
    const answers = ['denied', 'granted']
    const requestPermission = async () =>
      navigator.userActivation.isActive ? answers.shift() : 'denied'
    Object.assign(DeviceMotionEvent, {requestPermission})
    return () => 2 - answers.length
  })
  await openSheet(page)
  const shaking = page.getByRole('switch', {name: /^Shake device/})
  await shaking.click()
  await page.waitForFunction(times => times() === 1, askedTimes)
  await eventually(async () => expect(await shaking.isChecked()).toBe(false))
  await shaking.click()
  await page.waitForFunction(times => times() === 2, askedTimes)
  await eventually(async () => expect(await shaking.isChecked()).toBe(true))
})

test('a shake opens the sheet for those who want it', async () => {
  const page = await open({as: 'morgan'})
  /** Shakes the phone, and returns whether the sheet is open. */
  const shake = () => {
    const acceleration = {x: 20, y: 0, z: 0}
    window.dispatchEvent(Object.assign(new Event('devicemotion'), {acceleration}))
    return document.body.textContent.includes('We love feedback!')
  }
  const menu = page.getByRole('button', {name: 'Menu'}).first()
  await menu.waitFor()
  await page.evaluate(shake)
  await restingPlace(menu)
  expect(await page.evaluate(shake)).toBe(false)

  await openSheet(page)
  await page.getByRole('switch', {name: /^Shake device/}).click()
  await page.locator('body').click({position: {x: 20, y: 20}})
  await page.getByText('We love feedback!').waitFor({state: 'detached'})
  // For a while, further strokes belong to the same shake.
  await page.waitForFunction(shake, null, {polling: 200})
  const name = 'Bug Reporting Bottom Card Sheet'
  await eventually(async () => {
    const views = await page.evaluate(() =>
      performance.getEntriesByName('screenView').map(mark => (mark as PerformanceMark).detail),
    )
    expect(views.slice(-1)).toEqual([{screen_name: name, screen_class: name}])
  })
})
