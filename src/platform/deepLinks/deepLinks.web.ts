import {launchAddress} from '../device/launchAddress'
import type {DeepLinks} from './deepLinks.types'
import {reportNoLink} from './noLink'

export const deepLinks: DeepLinks = {
  /** The address that the page was opened with, unless it is the plain start page. */
  async readInitialUrl() {
    const {href, pathname, search} = launchAddress
    return pathname + search === '/' ? null : href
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
