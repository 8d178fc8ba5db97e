import {WebView, type WebViewProps} from 'react-native-webview'

import {applicationSchemes} from '../externalApps/applicationSchemes'
import {externalApps} from '../externalApps/externalApps'
import {Logger} from '../logger/Logger'

interface PageViewProps
  extends Omit<WebViewProps, 'onShouldStartLoadWithRequest' | 'originWhitelist' | 'onOpenWindow'> {
  /** The page is blank: it could not be loaded, or the system has ended it while the application was away. */
  onFail: () => void
}

const openOutside = (url: string) => void externalApps.openUrl(url).catch(Logger.error)

/** A page in a view of the phone. Links to other applications, and those that want a window of their own, open outside:
 * on Android the view does nothing for them, and on iPhones the other page would take the place of this one. */
export const PageView = ({onFail, ...props}: PageViewProps) => (
  <WebView
    {...props}
    onError={onFail}
    onContentProcessDidTerminate={onFail}
    onRenderProcessGone={onFail}
    originWhitelist={passed}
    onShouldStartLoadWithRequest={({url}) => {
      const isPage = !applicationSchemes.some(scheme => url.startsWith(scheme))
      if (!isPage) openOutside(url)
      return isPage
    }}
    onOpenWindow={({nativeEvent}) => openOutside(nativeEvent.targetUrl)}
  />
)

/** What is not among them, the package opens only if Android was told of it at build time. */
const passed = ['http://*', 'https://*', ...applicationSchemes.map(scheme => `${scheme}*`)]
