import {hasSecret, launchAddress} from '../device/launchAddress'
import type {Links} from './links.types'
import {reportNoLink} from './noLink'

const FORGOTTEN_KEY = 'forgottenLink'

/** By the browser's own buttons, not by a press on a link. */
const isLoadedAgain = () =>
  performance
    .getEntriesByType('navigation')
    .some(entry => 'type' in entry && entry.type !== 'navigate')

export const links: Links = {
  /** The address that the page was opened with, unless it is the plain start page. */
  async readInitialUrl() {
    const {href, pathname, search} = launchAddress
    if (pathname + search === '/') return null
    return sessionStorage.getItem(FORGOTTEN_KEY) === href && isLoadedAgain() ? null : href
  },
  forgetInitialUrl() {
    if (!hasSecret) sessionStorage.setItem(FORGOTTEN_KEY, launchAddress.href)
  },

  /** Pages have no deep-link service. A `deepLink` event of the window, with an href as its detail,
   * stands for a link that the user opens. */
  subscribe(listener) {
    const stopReporting = reportNoLink(listener)
    const report = (event: Event) => {
      if (!(event instanceof CustomEvent)) return
      listener({
        error: null,
        params: {'+clicked_branch_link': true, href: event.detail},
        uri: null,
      })
    }
    window.addEventListener('deepLink', report)
    return () => {
      stopReporting()
      window.removeEventListener('deepLink', report)
    }
  },
}
