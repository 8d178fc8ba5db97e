import type {Page} from 'playwright-core'

import {openingOf} from '../tour/openingOf'
import {listedStops} from '../tour/stops'
import {answerAlert} from './answerAlert'
import {control, dropRules, open, serviceBehind, useApplication} from './application'

useApplication()

const fill = (text: Record<string, string>) => async (page: Page) => {
  for (const [placeholder, value] of Object.entries(text)) {
    await page.getByPlaceholder(placeholder, {exact: true}).first().fill(value)
  }
}
const press = (name: string) => (page: Page) =>
  page.getByRole('button', {name, exact: true}).last().click()

interface Form {
  screen: string
  enter?: (page: Page) => Promise<void>
  save?: string
  told: string
}
const forms: readonly Form[] = [
  {screen: 'UnitsScreen', enter: press('km/L'), told: 'Unable to change your units'},
  {
    screen: 'PasswordScreen',
    enter: fill({
      'Current Password': 'drive-safely',
      'New Password': 'drive-slowly',
      'Re-type Password': 'drive-slowly',
    }),
    save: 'Update',
    told: 'Unable to change your password',
  },
  {
    screen: 'CareEventCreateScreen',
    enter: fill({Service: 'Coolant', 'Service Center': 'Midas'}),
    told: 'Unable to save',
  },
  {screen: 'CareEventDismissScreen', enter: press('Next Week'), told: 'Unable to dismiss'},
  {screen: 'EditRenewalScreen', enter: fill({'Renewal Name': 'Plates'}), told: 'Unable to save'},
  {screen: 'EditInsuranceScreen', enter: fill({'#': '123'}), told: 'Unable to save'},
  {screen: 'TripTagEditScreen', enter: fill({Name: 'Holidays'}), told: 'Unable to Create tag'},
  {screen: 'SpeedBandsScreen', told: 'Unable to save'},
  {
    screen: 'TripStartEndScreen',
    enter: page => page.getByRole('switch').first().click(),
    told: 'An error has occurred',
  },
  {
    screen: 'GeoZoneScreen',
    enter: fill({'Enter name': 'Harbour'}),
    told: 'Unable to save Geo-Zone',
  },
  {screen: 'CurfewScreen', enter: fill({'Curfew Name': 'Late'}), told: 'Unable to save Curfew'},
  {
    screen: 'IncidentDetectionContactAddScreen',
    enter: fill({'Recipient Name': 'Ann', 'Recipient Number': '3125550199'}),
    save: 'Add',
    told: 'Unable to save',
  },
]

test('a failed save is reported once after its form was closed', async () => {
  const page = await open({href: '/?tour=1', as: 'morgan'})
  await page.waitForFunction(() => tourGuide && tourGuide.listOpen().length > 1)
  const alerts = page.getByRole('alertdialog')
  const missed: Record<string, string> = {}
  for (const {screen, enter, save = 'Save', told} of forms) {
    const stop = listedStops.find(({name}) => name === screen)!
    await page.evaluate(
      opening => tourGuide!.open({...opening, isModal: true}),
      openingOf(stop, serviceBehind().data),
    )
    await enter?.(page)
    for (const method of ['PATCH', 'POST', 'PUT']) {
      await control('rule', {method, path: '*', delay: 500, status: 422})
    }
    // What the map reads.
    await control('rule', {path: '/batch', delay: 0})
    const sending = page.waitForRequest(
      request => !/^(GET|HEAD)$/.test(request.method()) && !/\/(batch|log)\b/.test(request.url()),
    )
    await press(save)(page)
    await sending
    await page.evaluate(name => tourGuide!.close(name), screen)
    await page.getByTestId(screen).waitFor({state: 'detached'})
    await alerts.waitFor().catch(() => {})
    const texts = await alerts.allInnerTexts()
    if (texts.length !== 1 || !texts[0]!.includes(told)) missed[screen] = texts.join()
    for (const text of texts) await answerAlert(page, text.split('\n').at(-2) ?? text, 'OK')
    await dropRules()
  }
  expect(missed).toEqual({})
}, 600_000)
