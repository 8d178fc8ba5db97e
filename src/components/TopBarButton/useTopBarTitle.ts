import {useContext, useLayoutEffect} from 'react'

import {HostedInstanceContext} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'

/** Names the enclosing screen after what it shows. */
export function useTopBarTitle(text: string | undefined) {
  const {componentId} = useContext(HostedInstanceContext)
  useLayoutEffect(() => {
    screenHost.mergeOptions(componentId, {topBar: {title: {text}}})
  }, [componentId, text])
}
