import {useEffect, useEffectEvent} from 'react'

import {appState} from '@/platform/appState/appState'

/** Tells when the user comes back from another application. A glance at the notifications, which covers
 * this one without leaving it, does not count. */
export function useReturnToApplication(onReturn: () => void) {
  const comeBack = useEffectEvent(onReturn)
  useEffect(() => {
    let previous = appState.current()
    return appState.onChange(state => {
      if (state === 'active' && previous === 'background') comeBack()
      previous = state
    })
  }, [])
}
