import {personId} from '../../simulator/seed/people'
import {vehicleId} from '../../simulator/seed/vehicles'
import {control, open, useApplication} from './application'
import {holdBack} from './holdBack'
import {openMenu} from './menu'

useApplication()

test('the browser asks before a page is left that has changes which are not saved, or not yet', async () => {
  const page = await open({as: 'morgan'})
  const questions: string[] = []
  page.on('dialog', dialog => {
    questions.push(dialog.type())
    return dialog.dismiss()
  })
  const leave = () => page.evaluate(() => window.location.assign('/'))
  await openMenu(page)
  await page.getByRole('button', {name: /^Units/}).click()
  await page.getByRole('button', {name: 'km/L'}).click()
  await page.getByRole('button', {name: 'Save', disabled: false}).waitFor()
  await leave()
  expect(questions).toEqual(['beforeunload'])

  const letGo = await holdBack(page, '**/useraccounts?*')
  const sending = page.waitForRequest(request => request.method() === 'PATCH')
  await page.getByRole('button', {name: 'Save'}).click()
  await sending
  // Whatever is chosen now would be lost.
  const other = page.getByRole('button', {name: 'MPG', includeHidden: true})
  await other.and(page.locator('[inert] *')).waitFor()
  await leave()
  expect(questions).toEqual(['beforeunload', 'beforeunload'])

  letGo()
  await page.getByTestId('UnitsScreen').waitFor({state: 'detached'})
  await page.reload()
  expect(questions).toHaveLength(2)
})

test('only its user closes a half-filled form', async () => {
  const page = await open({as: 'morgan', size: 'tablet'})
  await page.getByRole('button', {name: 'Care', exact: true}).first().click()
  await page.getByRole('button', {name: 'Create Care Event'}).click()
  const service = page.getByPlaceholder('Service', {exact: true})
  await service.fill('Coolant')

  await page.mouse.click(5, 5)
  await page.keyboard.press('Escape')
  const message = {
    title: 'Trip',
    body: 'Blue Comet has stopped',
    href: `/${vehicleId('commuter')}/battery`,
  }
  for (const answer of ['Keep Editing', 'Discard']) {
    expect(await service.inputValue()).toBe('Coolant')
    await control('push', {user: personId('morgan'), message})
    await page.getByRole('button', {name: 'Show'}).click()
    await page.getByRole('button', {name: answer}).click()
  }
  await service.waitFor({state: 'detached'})
})
