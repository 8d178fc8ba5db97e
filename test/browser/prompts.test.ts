import type {Page} from 'playwright-core'

import {personId} from '../../simulator/seed/people'
import {vehicleId} from '../../simulator/seed/vehicles'
import {imeiOf} from '../../simulator/service/vehicleView'
import {answerAlert} from './answerAlert'
import {
  address,
  control,
  hasSubscriber,
  journal,
  open,
  serviceBehind,
  useApplication,
} from './application'
import {holdBack} from './holdBack'
import {openMenu} from './menu'
import {eventually, extendTimeLimits, PATIENCE, restingPlace} from './waiting'

useApplication()

const morgan = personId('morgan')

const press = (page: Page, name: string) =>
  page.getByRole('button', {name, exact: true}).last().click()

const reviewAnswers = async () =>
  (await journal()).flatMap(({method, path, body}) =>
    method === 'POST' && path === '/useraccounts/reviews' ? [body] : [],
  )

describe('whoever may be asked for a review', () => {
  const QUESTION = 'How are we doing?'

  /** Begins on a clock that can be moved. The service is asked, and answers when it is told to. */
  async function start(state: 'eligible' | 'review') {
    serviceBehind().data.users.get(morgan)!.review = state
    const page = await open({as: 'morgan', href: '/?gallery=Pager'})
    await page.clock.install()
    // It has timers of its own.
    await page.addInitScript(extendTimeLimits)
    const sendAnswer = await holdBack(page, '**/useraccounts/reviews*')
    await page.goto(address('/'))
    await page.getByRole('button', {name: 'Menu', exact: true}).first().waitFor()
    return {page, sendAnswer}
  }

  const now = (page: Page) => page.evaluate(() => Date.now())

  const stopClock = async (page: Page) => page.clock.pauseAt((await now(page)) + PATIENCE)

  /** How long it takes on the page's clock from the service's answer until the text is shown. */
  async function timeUntil(text: string, {page, sendAnswer}: Awaited<ReturnType<typeof start>>) {
    await stopClock(page)
    const before = await now(page)
    sendAnswer()
    await eventually(async () => {
      await page.clock.runFor(1000)
      expect(await page.getByText(text).count()).toBe(1)
    })
    const after = await now(page)
    await page.clock.resume()
    return after - before
  }

  test('is asked after ten seconds, and can say what is wrong', async () => {
    const visit = await start('eligible')
    expect(await timeUntil(QUESTION, visit)).toBeGreaterThanOrEqual(10_000)
    await answerAlert(visit.page, QUESTION, 'Needs work')
    await visit.page.frameLocator('iframe').getByLabel('What could be better?').waitFor()
    expect(await reviewAnswers()).toEqual([{response: 'feedback_provided'}])
  })

  test('is led to the store at once, if the service says so', async () => {
    const visit = await start('review')
    await timeUntil('On a phone, you can rate it in the store here.', visit)
    await eventually(async () => expect(await reviewAnswers()).toEqual([{response: 'reviewed'}]))
  })

  test.each([
    {name: 'before the question', elapsed: 0},
    {name: 'while it waits for a pause', elapsed: 9900},
  ])('is left alone after signing out $name', async ({elapsed}) => {
    const {page, sendAnswer} = await start('eligible')
    await openMenu(page)
    await press(page, 'Log Out')
    const logOut = page.getByRole('alertdialog').getByRole('button', {name: 'Log Out'})
    await logOut.waitFor()
    await stopClock(page)
    const answered = page.waitForResponse('**/useraccounts/reviews*')
    sendAnswer()
    await (await answered).finished()
    await page.clock.runFor(elapsed)
    await page.keyboard.press('Shift')
    await page.clock.runFor(200)
    // No hand moves while the clock stands.
    await logOut.dispatchEvent('click')
    await page.clock.resume()
    await page.getByTestId('AuthenticationScreen').waitFor()
    await page.clock.fastForward(60_000)
    await press(page, 'Sign in')
    await page.getByPlaceholder('Password', {exact: true}).waitFor()
    expect(await page.getByText(QUESTION).count()).toBe(0)
  })
})

test('a new version in the store can be put off for a day', async () => {
  const storeUrl = address('/pricing')
  serviceBehind().data.applicationUpdate = {promptUpdate: true, forceUpdate: false, storeUrl}
  const page = await open({as: 'morgan'})
  await press(page, 'Remind Tomorrow')

  const startAfter = async (hours: number) => {
    await page.clock.setFixedTime(Date.now() + hours * 60 * 60 * 1000)
    const asked = page.waitForResponse(answer => answer.url().includes('/app-info'))
    await page.reload()
    await (await asked).finished()
  }
  await startAfter(23)
  // By then it would have been told.
  await restingPlace(page.getByRole('button', {name: 'Menu', exact: true}).first())
  expect(await page.getByText('New Version Available').count()).toBe(0)

  await startAfter(25)
  const store = page.context().waitForEvent('page')
  await answerAlert(page, 'New Version Available', 'Update to Latest Version')
  await (await store).waitForURL(storeUrl)
})

test('integrations get the data of a device from the user alone', async () => {
  const page = await open({as: 'morgan'})
  const oauthClients = ['Fleet Ledger', 'Mile Tax', 'Carbon Count'].map((name, index) => ({
    _id: `c${index}`,
    name,
    authorized: true,
  }))
  const car = serviceBehind().data.vehicles.get(vehicleId('commuter'))!
  const imei = imeiOf(car)!
  const value = {imei, vehicleId: car._id, oauthClients}
  const text = JSON.stringify({action: 'promptToAuthorizeOAuthClients', value})
  const topic = `users.${morgan}.updated`
  await page.getByRole('button', {name: 'Menu', exact: true}).nth(1).waitFor()
  await hasSubscriber(topic)
  await control('socket', {topic, text})

  const grant = page.getByRole('button', {name: 'Grant Access'})
  await grant.waitFor()
  await page.keyboard.press('Escape')
  await grant.waitFor({state: 'detached'})
  await control('socket', {topic, text})

  await page.getByText('grant data access for Blue Comet.').waitFor()
  expect(await grant.isDisabled()).toBe(true)
  await press(page, 'Carbon Count')
  await press(page, 'Fleet Ledger')
  await control('rule', {path: '/maker/devices', status: 500, times: 1})
  await grant.click()
  await answerAlert(page, 'Something unexpected occurred. Please try again.', 'OK')
  const letGo = await holdBack(page, '**/batch*')
  await grant.click()
  const tooLate = page.getByRole('button', {name: 'Mile Tax', disabled: true})
  await tooLate.waitFor()
  letGo()
  await grant.waitFor({state: 'detached'})
  expect(serviceBehind().data.integrations).toEqual(
    // Whoever was given access at once is not given it again.
    ['c2', 'c0'].map(applicationId => ({applicationId, imei, userId: morgan})),
  )
})
