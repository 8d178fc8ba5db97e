import {useCallback} from 'react'
import {useDispatch} from 'react-redux'

import {Logger} from '@/platform/logger/Logger'
import {messenger} from '@/platform/messenger/messenger'
import {openURL, openURLWithInAppBrowser} from '@/state/webPageBrowsing/actions'
import {useTheme} from '@/themes/useTheme'

import {parseHelpCenterLink} from './parseHelpCenterLink'

export interface LinkTarget {
  url: string
  /** Keeps the user in the application. Help-centre pages open in the messenger all the same. */
  inApp?: boolean
}

/** What the press of a link does. */
export function useLinkCallback({url, inApp = false}: LinkTarget) {
  const dispatch = useDispatch()
  const theme = useTheme()
  return useCallback(() => {
    const helpCenterPage = parseHelpCenterLink(url)
    if (helpCenterPage) {
      const {type, id} = helpCenterPage
      const open = type === 'articles' ? messenger.openArticle : messenger.openCollection
      open(id).catch(Logger.error)
    } else {
      dispatch(inApp ? openURLWithInAppBrowser({url, theme}) : openURL(url))
    }
  }, [dispatch, inApp, theme, url])
}
