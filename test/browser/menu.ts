import type {Page} from 'playwright-core'

/** Whichever comes first: the application and each vehicle's card have a menu by the same name. */
const menuIn = (page: Page, place: string) =>
  page.getByRole('button', {name: 'Menu', exact: true}).and(page.locator(place))

/** Opens the menu of the application. */
export async function openMenu(page: Page) {
  await menuIn(page, ':not([aria-label=Vehicles] *)').click()
  await page.getByText('Profile, Email, Password, Security').waitFor()
}

/** Opens the menu on the card of the vehicle that is looked at. */
export const openVehicleMenu = (page: Page) =>
  menuIn(page, '[aria-label=Vehicles] :not([inert] *)').click()
