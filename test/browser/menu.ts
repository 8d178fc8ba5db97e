import type {Page} from 'playwright-core'

/** Opens the menu of the application. The vehicle's card, which comes later, has one by the same name. */
export async function openMenu(page: Page) {
  await page.getByRole('button', {name: 'Menu', exact: true}).first().click()
  await page.getByText('Profile, Email, Password, Security').waitFor()
}
