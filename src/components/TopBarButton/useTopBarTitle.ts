import {useLayoutEffect} from 'react'

import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {screenHost} from '@/navigation/host/screenHost'

/** Sets the title of the enclosing screen. The name of the owner stands before it, and is shortened if there is
 * not enough room. */
export function useTopBarTitle(text: string | undefined, owner?: string) {
  const componentId = useHostComponentId()
  useLayoutEffect(() => {
    const title = {text: owner && text ? {name: owner, ending: text} : text}
    screenHost.mergeOptions(componentId, {topBar: {title}})
  }, [componentId, text, owner])
}
