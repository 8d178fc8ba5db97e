import {useContext, useLayoutEffect} from 'react'

import {HostedInstanceContext} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'

/** Sets the title of the enclosing screen. The name of the owner stands before it, and is shortened if there is
 * not enough room. */
export function useTopBarTitle(text: string | undefined, owner?: string) {
  const {componentId} = useContext(HostedInstanceContext)
  useLayoutEffect(() => {
    const title = {text: owner && text ? {name: owner, ending: text} : text}
    screenHost.mergeOptions(componentId, {topBar: {title}})
  }, [componentId, text, owner])
}
