import type {Page} from 'playwright-core'

/** A browser without windows treats all pages as visible, so the visibility has to be set. */
const setVisibility = (page: Page, ...states: ('hidden' | 'visible')[]) =>
  page.evaluate(values => {
    for (const value of values) {
      Object.defineProperty(document, 'visibilityState', {value, configurable: true})
      document.dispatchEvent(new Event('visibilitychange'))
    }
  }, states)

/** Switches to another tab. */
export const leave = (page: Page) => setVisibility(page, 'hidden')

/** Leaves the application for a moment. */
export const returnTo = (page: Page) => setVisibility(page, 'hidden', 'visible')
