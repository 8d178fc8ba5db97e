import type {Page} from 'playwright-core'

import {personId} from '../../simulator/seed/people'
import {vehicleId} from '../../simulator/seed/vehicles'
import {imeiOf} from '../../simulator/service/vehicleView'
import {address, control, journal, open, serviceBehind, useApplication} from './application'
import {openMenu} from './menu'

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

  /** On a clock that can be moved, right after the service was asked. */
  async function start(state: 'eligible' | 'review') {
    serviceBehind().data.users.get(morgan)!.review = state
    const page = await open({as: 'morgan'})
    await page.clock.install()
    const asked = page.waitForResponse(answer => answer.url().includes('/useraccounts/reviews'))
    await page.reload()
    await asked
    return page
  }

  test('is asked after ten seconds, and can say what is wrong', async () => {
    const page = await start('eligible')
    expect(await page.getByText(QUESTION).count()).toBe(0)
    await page.clock.fastForward(10_000)
    await press(page, 'Needs work')
    await page.frameLocator('iframe').getByLabel('What could be better?').waitFor()
    expect(await reviewAnswers()).toEqual([{response: 'feedback_provided'}])
  })

  test('is led to the store at once, if the service says so', async () => {
    const page = await start('review')
    await page.clock.fastForward(10_000)
    await page.getByText('On a phone, you can rate it in the store here.').waitFor()
    expect(await reviewAnswers()).toEqual([{response: 'reviewed'}])
  })

  test('is left alone after signing out', async () => {
    const page = await start('eligible')
    await openMenu(page)
    await press(page, 'Log Out')
    await press(page, 'Log Out')
    await page.getByTestId('AuthenticationScreen').waitFor()
    await page.clock.fastForward(60_000)
    expect(await page.getByText(QUESTION).count()).toBe(0)
  })
})

test('a new version in the store can be put off for a day', async () => {
  const storeUrl = address('/pricing')
  serviceBehind().data.applicationUpdate = {promptUpdate: true, forceUpdate: false, storeUrl}
  const page = await open({as: 'morgan'})
  await press(page, 'Remind Tomorrow')

  const isTold = async (hours: number) => {
    await page.clock.setFixedTime(Date.now() + hours * 60 * 60 * 1000)
    const asked = page.waitForResponse(answer => answer.url().includes('/app-info'))
    await page.reload()
    await (await asked).finished()
    await page.getByRole('button', {name: 'Menu', exact: true}).first().waitFor()
    return (await page.getByText('New Version Available').count()) > 0
  }
  expect(await isTold(23)).toBe(false)
  expect(await isTold(25)).toBe(true)
  const store = page.context().waitForEvent('page')
  await press(page, 'Update to Latest Version')
  expect((await store).url()).toBe(storeUrl)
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
  await page.getByRole('button', {name: 'Menu', exact: true}).nth(1).waitFor()
  await control('socket', {topic: `users.${morgan}.updated`, text})

  await page.getByText('grant data access for Blue Comet.').waitFor()
  const grant = page.getByRole('button', {name: 'Grant Access'})
  expect(await grant.isDisabled()).toBe(true)
  await press(page, 'Carbon Count')
  await press(page, 'Fleet Ledger')
  await control('rule', {path: '/maker/devices', status: 500, times: 2})
  await grant.click()
  await page.getByText('Something unexpected occurred. Please try again.').waitFor()
  await press(page, 'OK')
  await control('rule', {path: '/maker/devices', delay: 500})
  await grant.click()
  const tooLate = page.getByRole('button', {name: 'Mile Tax', disabled: true})
  await tooLate.waitFor()
  await grant.waitFor({state: 'detached'})
  expect(serviceBehind().data.integrations).toEqual(
    ['c0', 'c2'].map(applicationId => ({applicationId, imei, userId: morgan})),
  )
})
