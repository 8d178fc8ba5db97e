import {useContext} from 'react'

import {HostedInstanceContext, useIsStillShown} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'

/** Gives the way back to the list of those who have the vehicle. */
export function useBackToList() {
  const {componentId} = useContext(HostedInstanceContext)
  const isStillShown = useIsStillShown()
  return () => {
    if (isStillShown()) void screenHost.pop(componentId)
  }
}
