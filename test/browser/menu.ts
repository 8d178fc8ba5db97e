import type {Page} from 'playwright-core'

/** The application and each vehicle's card have a menu with the same name. */
const menuIn = (page: Page, place: string) =>
  page.getByRole('button', {name: 'Menu', exact: true}).and(page.locator(place))

/** Opens the menu of the application. */
export async function openMenu(page: Page) {
  await menuIn(page, ':not([aria-label=Vehicles] *)').click()
  await page.getByText('Profile, Email, Password, Security').waitFor()
}

/** Opens the menu on the card of the selected vehicle. */
export const openVehicleMenu = (page: Page) =>
  menuIn(page, '[aria-label=Vehicles] :not([inert] *)').click()
