import type {Page} from 'playwright-core'

/** Presses a button of the alert that tells this. It is gone by then, also when the next one reads the same. */
export async function answerAlert(page: Page, message: string | RegExp, name: string) {
  const alert = page.getByRole('alertdialog').filter({hasText: message})
  const shown = await alert.elementHandle()
  await alert.getByRole('button', {name, exact: true}).click()
  await shown!.waitForElementState('hidden')
}
