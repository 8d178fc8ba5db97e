import {useCallback} from 'react'
import {useDispatch} from 'react-redux'

import {showAlert} from '@/platform/dialogs/dialogs'
import {Logger} from '@/platform/logger/Logger'
import {messenger} from '@/platform/messenger/messenger'
import {openURL, openURLWithInAppBrowser} from '@/state/webPageBrowsing/actions'
import {useTheme} from '@/themes/useTheme'

import {parseHelpCenterLink} from './parseHelpCenterLink'

/** An address begins with a setting of the build, which may be missing. */
const hasScheme = /^[a-z][\w+.-]*:/i

export interface LinkTarget {
  url: string
  /** Opens the page inside the application. Help-centre pages always open in the messenger. */
  inApp?: boolean
}

/** Returns the function that opens a link. */
export function useLinkCallback({url, inApp = false}: LinkTarget) {
  const dispatch = useDispatch()
  const theme = useTheme()
  return useCallback(() => {
    const helpCenterPage = parseHelpCenterLink(url)
    if (helpCenterPage) {
      const {type, id} = helpCenterPage
      const open = type === 'articles' ? messenger.openArticle : messenger.openCollection
      open(id).catch(Logger.error)
    } else if (!hasScheme.test(url)) {
      showAlert('Page Not Available', 'This version of Quorvel does not know where the page is.')
    } else {
      dispatch(inApp ? openURLWithInAppBrowser({url, theme}) : openURL(url))
    }
  }, [dispatch, inApp, theme, url])
}
