import type {Page} from 'playwright-core'

import {open, useApplication} from './application'

useApplication()

/** Presses Back in the first frame in which the sheet is there. A test that looks from outside would be late. */
const pressBackWithSheet = (page: Page, name: string) =>
  page.evaluate(
    label =>
      new Promise<void>(resolve => {
        const look = () => {
          if (!document.querySelector(`section[aria-label="${label}"]`)) {
            return void requestAnimationFrame(look)
          }
          history.back()
          resolve()
        }
        look()
      }),
    name,
  )

test('Back closes the Trip Timeline in the first frame in which it is there', async () => {
  const page = await open({as: 'morgan', motion: true})
  const openTrips = page.getByRole('button', {name: 'Trips', exact: true}).first()
  const timeline = page.getByRole('region', {name: 'Trip Timeline'})
  await openTrips.waitFor()
  const hasPressed = pressBackWithSheet(page, 'Trip Timeline')
  await openTrips.click()
  await hasPressed
  await timeline.waitFor({state: 'detached'})
  await openTrips.click()
  await timeline.waitFor()
})
