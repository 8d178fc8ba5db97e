import type {Page} from 'playwright-core'

/** A browser without windows shows all pages at once, and has to be told which of them the user sees. */
const show = (page: Page, value: 'hidden' | 'visible') =>
  page.evaluate(state => {
    Object.defineProperty(document, 'visibilityState', {value: state, configurable: true})
    document.dispatchEvent(new Event('visibilitychange'))
  }, value)

/** Turns away from the application, as to another tab. */
export const leave = (page: Page) => show(page, 'hidden')

/** Leaves the application for a moment. */
export async function returnTo(page: Page) {
  await leave(page)
  await show(page, 'visible')
}
