import type {Page} from 'playwright-core'

/** Keeps calls from the service until the answer is called, however long the test takes to look at what is shown
 * meanwhile. */
export async function holdBack(page: Page, url: string | RegExp): Promise<() => void> {
  let letGo = () => {}
  const released = new Promise<void>(resolve => {
    letGo = resolve
  })
  await page.route(url, async route => {
    await released
    // The user may have left.
    await route.continue().catch(() => {})
  })
  return letGo
}
