import type {Page} from 'playwright-core'

import {open} from './application'

/** What is pressed right after a screen has opened counts as a second tap. */
export const waitForNextPress = (page: Page) =>
  page.evaluate(() => new Promise(resolve => setTimeout(resolve, 350)))

/** Opens one screen after the other, from the vehicle's card. */
export async function openSettings(...names: string[]) {
  const page = await open({as: 'morgan'})
  await page.getByRole('button', {name: 'Menu', exact: true}).nth(1).click()
  for (const name of ['Notification Settings', ...names]) {
    await page.getByRole('button', {name}).last().click()
    await waitForNextPress(page)
  }
  return page
}
