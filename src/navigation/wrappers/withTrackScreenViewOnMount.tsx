import {useEffect} from 'react'

import {makeFriendlyScreenNameFromComponentName} from '@/state/firebaseAnalytics/screenName'
import {useLogScreenViewCallback} from '@/state/firebaseAnalytics/useLogScreenViewCallback'

import {createWrapper} from './createWrapper'

/** For the few overlays that count as a screen of their own. Give the overlay a display name first:
 * that is what is reported. */
export const withTrackScreenViewOnMount = createWrapper(
  'TrackScreenViewOnMountContainer',
  ({children, component}) => {
    const logScreenView = useLogScreenViewCallback()
    const name = makeFriendlyScreenNameFromComponentName(component.displayName ?? '')
    useEffect(() => {
      logScreenView({screen_name: name, screen_class: name})
    }, [logScreenView, name])
    return children
  },
)
