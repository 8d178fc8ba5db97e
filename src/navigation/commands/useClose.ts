import {useCallback, useContext} from 'react'

import {HostedInstanceContext} from '../host/hostedInstance'
import {screenHost} from '../host/screenHost'

/** Returns a function that closes the enclosing screen or overlay, or with 'modal' all screens of the enclosing
 * modal. It never changes, and does nothing once they have gone: an answer may come while they slide out, and
 * another screen may have their id by then. */
export function useClose(whole: 'screen' | 'modal' = 'screen'): () => void {
  const {key} = useContext(HostedInstanceContext)
  return useCallback(() => void screenHost.close(key, whole), [key, whole])
}
