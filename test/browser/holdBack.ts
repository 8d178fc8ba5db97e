import type {Page} from 'playwright-core'

/** Holds calls back from the service until the returned function is called, so that the test can look at the
 * page meanwhile. */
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
