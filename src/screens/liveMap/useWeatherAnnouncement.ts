import {useStore} from 'react-redux'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {screen} from '@/navigation/rootLayout'
import {Logger} from '@/platform/logger/Logger'
import type {RootState} from '@/state/rootReducer'
import {FEATURE_KEYS} from '@/state/whatsNew/actions'

import {useOnArrival} from './useOnArrival'

/** Who leaves the application without closing the announcement is not told again before its next start. */
let isAnnounced = false

/** Tells of the weather alerts, until the user has read it. */
export function useWeatherAnnouncement() {
  const {getState} = useStore<RootState>()
  useOnArrival(() => {
    if (isAnnounced || getState().whatsNew.seenFeatures.includes(FEATURE_KEYS.weather)) return
    isAnnounced = true
    ForwardNavigation.showOverlay(screen('WhatsNewOverlay')).catch(Logger.error)
  })
}
