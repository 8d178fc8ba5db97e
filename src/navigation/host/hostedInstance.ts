import {createContext, useCallback, useContext, useEffect} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {on} from './hostEvents'
import {hostState, useHostState} from './hostState'
import {isFocused, isShown} from './model'

/** The screen or overlay that encloses a component, its top bar included. Two instances may share an
 * id, for example while one slides out and the next is there already; the key tells them apart. */
export const HostedInstanceContext = createContext({key: 0, componentId: ''})

/** Whether the enclosing screen is on top of everything but overlays, or the enclosing overlay shown. */
export function useIsFocusedInHost(): boolean {
  const {key} = useContext(HostedInstanceContext)
  return useHostState(({tree}) => isFocused(tree, key))
}

/** Returns a function that tells whether the enclosing screen or overlay is still open. A late answer would
 * otherwise act on the next one with the same id. */
export function useIsStillShown() {
  const {key} = useContext(HostedInstanceContext)
  return useCallback(() => isShown(hostState().tree, key), [key])
}

/** Answers the presses of one button in the top bar of the enclosing screen. */
export function useTopBarButtonPress(buttonId: string, onPress: () => void) {
  const {componentId} = useContext(HostedInstanceContext)
  const press = useLatestCallback(onPress)
  useEffect(
    () =>
      on('buttonPressed', event => {
        if (event.componentId === componentId && event.buttonId === buttonId) press()
      }),
    [componentId, buttonId, press],
  )
}
