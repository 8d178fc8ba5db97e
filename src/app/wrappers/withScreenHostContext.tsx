import {useIsStillShown} from '@/navigation/host/hostedInstance'
import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {IsOpenContext} from '@/state/requests/useRequest'

/** Tells the requests of a component whether the host still shows it. */
export const withScreenHostContext = createWrapper('ScreenHostContainer', ({children}) => (
  <IsOpenContext value={useIsStillShown()}>{children}</IsOpenContext>
))
