import type {Page} from 'playwright-core'

/** Presses a button of the alert with this message, and waits until the alert is closed, even if the next one
 * has the same message. */
export async function answerAlert(page: Page, message: string | RegExp, name: string) {
  const alert = page.getByRole('alertdialog').filter({hasText: message})
  const shown = await alert.elementHandle()
  await alert.getByRole('button', {name, exact: true}).click()
  await shown!.waitForElementState('hidden')
}
