import {useStore} from 'react-redux'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {screen} from '@/navigation/rootLayout'
import {Logger} from '@/platform/logger/Logger'
import type {RootState} from '@/state/rootReducer'
import {FEATURE_KEYS} from '@/state/whatsNew/actions'

import {useOnArrival} from './useOnArrival'

/** If the user leaves the application without closing the announcement, it comes again at the next start only. */
let isAnnounced = false

/** Announces the weather alerts until the user has read the announcement. */
export function useWeatherAnnouncement() {
  const {getState} = useStore<RootState>()
  useOnArrival(() => {
    if (isAnnounced || getState().whatsNew.seenFeatures.includes(FEATURE_KEYS.weather)) return
    isAnnounced = true
    ForwardNavigation.showOverlay(screen('WhatsNewOverlay')).catch(Logger.error)
  })
}
