import {useEffect, useRef} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {appState} from './appState'

/** Calls back whenever the user returns from another application. */
export function useOnReturn(onReturn: () => void) {
  const handleReturn = useLatestCallback(onReturn)
  const last = useRef(appState.current())
  useEffect(
    () =>
      appState.onChange(state => {
        const hasReturned = last.current === 'background' && state === 'active'
        last.current = state
        if (hasReturned) handleReturn()
      }),
    [handleReturn],
  )
}
