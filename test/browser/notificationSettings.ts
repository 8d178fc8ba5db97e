import {open} from './application'
import {openVehicleMenu} from './menu'

/** Opens one screen after the other, from the vehicle's card. */
export async function openSettings(...names: string[]) {
  const page = await open({as: 'morgan'})
  await openVehicleMenu(page)
  for (const name of ['Notification Settings', ...names]) {
    await page.getByRole('button', {name}).last().click()
  }
  return page
}
