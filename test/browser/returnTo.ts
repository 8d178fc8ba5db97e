import type {Page} from 'playwright-core'

/** Leaves the application for a moment. A browser without windows shows all pages at once, and has to be told. */
export const returnTo = (page: Page) =>
  page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', {value, configurable: true})
      document.dispatchEvent(new Event('visibilitychange'))
    }
  })
