import {openBrowserAsync, WebBrowserPresentationStyle} from 'expo-web-browser'
import {Linking} from 'react-native'

import type {ExternalApps} from './externalApps.types'
import {openOnce} from './openOnce'

export const externalApps: ExternalApps = {
  openUrl: openOnce(async url => {
    // Android answers whether it can open an address only for applications that were listed at build time. So
    // this simply tries.
    try {
      await Linking.openURL(url)
    } catch {
      throw new Error(`URL not supported: ${url}`)
    }
  }),
  openInAppBrowser: openOnce(async (url, {toolbar, controls, secondaryToolbar}) => {
    await openBrowserAsync(url, {
      toolbarColor: toolbar,
      controlsColor: controls,
      secondaryToolbarColor: secondaryToolbar,
      enableBarCollapsing: true,
      dismissButtonStyle: 'done',
      presentationStyle: WebBrowserPresentationStyle.FORM_SHEET,
      showTitle: true,
      createTask: true,
    })
  }),
  openSettings: () => Linking.openSettings(),
}
