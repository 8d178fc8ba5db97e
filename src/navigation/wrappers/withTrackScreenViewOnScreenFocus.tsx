/*
 * Logs a screen view each time the wrapped screen gains focus; losing it logs nothing.
 */
import {useEffect} from 'react'

import {makeFriendlyScreenNameFromComponentName} from '@/state/firebaseAnalytics/screenName'
import {useLogScreenViewCallback} from '@/state/firebaseAnalytics/useLogScreenViewCallback'

import {useIsScreenFocused} from '../context/useIsScreenFocused'
import {createWrapper} from './createWrapper'

export const withTrackScreenViewOnScreenFocus = createWrapper(
  'TrackScreenViewOnScreenFocusContainer',
  ({children, component}) => {
    // Wrappers carry componentName on unchanged, so the reported name stays the same however many
    // of them lie inside; displayName would contain their names too.
    const name = makeFriendlyScreenNameFromComponentName(component.componentName ?? '')
    const logScreenView = useLogScreenViewCallback({screen_name: name, screen_class: name})
    const isScreenFocused = useIsScreenFocused()
    useEffect(() => {
      if (isScreenFocused) logScreenView()
    }, [isScreenFocused, logScreenView])
    return children
  },
)
