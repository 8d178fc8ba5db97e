import {open} from './application'

/** Opens one screen after the other, from the vehicle's card. */
export async function openSettings(...names: string[]) {
  const page = await open({as: 'morgan'})
  await page.getByRole('button', {name: 'Menu', exact: true}).nth(1).click()
  for (const name of ['Notification Settings', ...names]) {
    await page.getByRole('button', {name}).last().click()
  }
  return page
}
