import {useEffect, useEffectEvent, useRef} from 'react'

import {appState} from './appState'

/** Calls back whenever the user returns from another application. */
export function useOnReturn(onReturn: () => void) {
  const tell = useEffectEvent(onReturn)
  const last = useRef(appState.current())
  useEffect(
    () =>
      appState.onChange(state => {
        const hasReturned = last.current === 'background' && state === 'active'
        last.current = state
        if (hasReturned) tell()
      }),
    [],
  )
}
