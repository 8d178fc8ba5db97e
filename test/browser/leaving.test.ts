import {open, useApplication} from './application'
import {holdBack} from './holdBack'
import {openMenu} from './menu'

useApplication()

test('the browser asks before a page is left that still has something to save, but not before a call', async () => {
  const page = await open({as: 'morgan'})
  await openMenu(page)
  await page.getByRole('button', {name: 'Units'}).click()
  const letGo = await holdBack(page, '**/useraccounts?*')
  const sending = page.waitForRequest(request => request.method() === 'PATCH')
  await page.getByRole('radio', {name: /^Metric/}).click()
  await sending

  const questions: string[] = []
  page.on('dialog', dialog => {
    questions.push(dialog.type())
    return dialog.dismiss()
  })
  await page.evaluate(() => window.location.assign('tel:911'))
  expect(questions).toEqual(['beforeunload'])

  const answered = page.waitForResponse(answer => answer.request().method() === 'PATCH')
  letGo()
  await answered
  await page.reload()
  expect(questions).toEqual(['beforeunload'])
})
