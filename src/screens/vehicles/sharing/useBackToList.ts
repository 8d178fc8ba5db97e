import {useContext} from 'react'

import {HostedInstanceContext, useIsStillShown} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'

/** Returns the function that goes back to the list of users. */
export function useBackToList() {
  const {componentId} = useContext(HostedInstanceContext)
  const isStillShown = useIsStillShown()
  return () => {
    if (isStillShown()) void screenHost.pop(componentId)
  }
}
