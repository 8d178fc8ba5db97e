import {useContext, useLayoutEffect} from 'react'

import {backButton} from '@/platform/backButton/backButton'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {HostedInstanceContext} from './hostedInstance'
import {useHostState} from './hostState'
import {keysInReach} from './reach'

/** Handles the back button while the enclosing screen or overlay can be used. Of several listeners, the latest
 * is called. */
export function useBackPress(onPress: () => void, isListening = true) {
  const {key} = useContext(HostedInstanceContext)
  const isHosted = key !== 0
  const isInReach = useHostState(({tree}) => !isHosted || keysInReach(tree).includes(key))
  const press = useLatestCallback(onPress)
  // A layout effect, because the button may be pressed before the next frame.
  useLayoutEffect(() => {
    if (!isListening || !isInReach) return
    return backButton.onPress(() => {
      press()
      return true
    })
  }, [isListening, isInReach, press])
}
