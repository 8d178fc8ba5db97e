import {getAnalytics, logEvent} from '@react-native-firebase/analytics'
import {getApps} from '@react-native-firebase/app'

import type {ScreenView} from './analytics.types'

/** Reports to the analytics service, if the build has one, which screen the user sees. */
export async function sendScreenView(view: ScreenView): Promise<void> {
  if (getApps().length > 0) await logEvent(getAnalytics(), 'screen_view', {...view})
}
