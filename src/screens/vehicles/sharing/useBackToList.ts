import {useContext} from 'react'

import {HostedInstanceContext} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'

/** Gives the way back to the list of those who have the vehicle. */
export function useBackToList() {
  const {componentId} = useContext(HostedInstanceContext)
  return () => void screenHost.pop(componentId)
}
