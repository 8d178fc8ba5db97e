import {useContext, useLayoutEffect} from 'react'

import {backButton} from '@/platform/backButton/backButton'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {HostedInstanceContext} from './hostedInstance'
import {hostState} from './hostState'
import {keysInReach} from './reach'

/** Handles the back button while the enclosing screen or overlay can be used. Of several listeners, the latest
 * is called. `isMeant` tells at the press whether it is for this one: what is drawn may lag behind. */
export function useBackPress(onPress: () => void, isMeant = () => true) {
  const {key} = useContext(HostedInstanceContext)
  const answer = useLatestCallback(() => {
    const isInReach = key === 0 || keysInReach(hostState().tree).includes(key)
    if (!isInReach || !isMeant()) return false
    onPress()
    return true
  })
  // A layout effect, because the button may be pressed before the next frame.
  useLayoutEffect(() => backButton.onPress(answer), [answer])
}
