/*
 * Copies a parked vehicle's address from its card and checks that the clipboard holds the very
 * text that was shown.
 */
import {open, useApplication} from './application'
import {eventually} from './waiting'

useApplication()

test('the address of a parked vehicle can be taken elsewhere', async () => {
  const page = await open({as: 'sam'})
  await page.getByRole('button', {name: /^Parked/}).click()
  const address = page.getByText(/, USA$/)
  await address.waitFor()
  // Read before copying, which makes the address disappear.
  const text = await address.textContent()
  await page.getByRole('button', {name: 'Copy Location'}).click()
  await address.waitFor({state: 'detached'})
  await eventually(async () =>
    expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(text),
  )
})
