import {useEffect} from 'react'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {makeFriendlyScreenNameFromComponentName} from '@/state/firebaseAnalytics/screenName'
import {useLogScreenViewCallback} from '@/state/firebaseAnalytics/useLogScreenViewCallback'

export const withTrackScreenViewOnScreenFocus = createWrapper(
  'TrackScreenViewOnScreenFocusContainer',
  ({children, component}) => {
    const name = makeFriendlyScreenNameFromComponentName(component.componentName ?? '')
    const logScreenView = useLogScreenViewCallback({screen_name: name, screen_class: name})
    const isScreenFocused = useIsScreenFocused()
    useEffect(() => {
      if (isScreenFocused) logScreenView()
    }, [isScreenFocused, logScreenView])
    return children
  },
)
