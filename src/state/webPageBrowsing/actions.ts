import {externalApps} from '@/platform/externalApps/externalApps'
import {redact} from '@/platform/redaction/redaction'
import {DEFAULT_STATUS_BAR_BACKGROUND_COLOR} from '@/themes/statusBar'
import type {Theme} from '@/themes/themes'

import {createPlainAction} from '../requests/actions'

const toMeta = (url: string) => ({url})

/** The addresses of the service's web pages hold the session token, and a failure is reported with its message. */
const withoutSecrets = (failure: unknown) => {
  throw failure instanceof Error ? new Error(redact(failure.message)) : failure
}

/** Opens an address outside the application: in the system's browser, the dialler or another application. */
export const OPEN_URL = 'webPageBrowsing/OPEN_URL'
export const openURL = createPlainAction(
  OPEN_URL,
  (url: string) => ({promise: externalApps.openUrl(url).catch(withoutSecrets)}),
  toMeta,
)

export const OPEN_URL_WITH_IN_APP_BROWSER = 'webPageBrowsing/OPEN_URL_WITH_IN_APP_BROWSER'
export const openURLWithInAppBrowser = createPlainAction(
  OPEN_URL_WITH_IN_APP_BROWSER,
  ({url, theme}: {url: string; theme: Theme}) => ({
    promise: externalApps
      .openInAppBrowser(url, {
        toolbar: theme['header/modal'],
        controls: theme['header/text-title'],
        secondaryToolbar: DEFAULT_STATUS_BAR_BACKGROUND_COLOR,
      })
      .catch(withoutSecrets),
  }),
  ({url}) => ({url}),
)
