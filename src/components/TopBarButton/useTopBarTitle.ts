import {useContext, useLayoutEffect} from 'react'

import {HostedInstanceContext} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'

/** Names the enclosing screen after what it shows. The name of whom that belongs to stands before it, and is cut off
 * where there is no room for both. */
export function useTopBarTitle(text: string | undefined, owner?: string) {
  const {componentId} = useContext(HostedInstanceContext)
  useLayoutEffect(() => {
    const title = {text: owner && text ? {name: owner, ending: text} : text}
    screenHost.mergeOptions(componentId, {topBar: {title}})
  }, [componentId, text, owner])
}
