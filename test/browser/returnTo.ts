import type {Page} from 'playwright-core'

/** A browser without windows shows all pages at once, and has to be told which of them the user sees. */
const tell = (page: Page, ...states: ('hidden' | 'visible')[]) =>
  page.evaluate(values => {
    for (const value of values) {
      Object.defineProperty(document, 'visibilityState', {value, configurable: true})
      document.dispatchEvent(new Event('visibilitychange'))
    }
  }, states)

/** Turns away from the application, as to another tab. */
export const leave = (page: Page) => tell(page, 'hidden')

/** Leaves the application for a moment. */
export const returnTo = (page: Page) => tell(page, 'hidden', 'visible')
