import {useEffect, useMemo} from 'react'
import {useStore} from 'react-redux'

import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {IsScreenFocusedContext} from '@/navigation/context/useIsScreenFocused'
import {useIsFocusedInHost} from '@/navigation/host/hostedInstance'
import {useKeptState} from '@/navigation/host/useKept'
import {createWrapper} from '@/navigation/wrappers/createWrapper'
import type {InitialIsScreenFocusedData} from '@/state/globalNavigationProps/actions'
import {useGlobalNavigationAppInstanceIdContext} from '@/state/globalNavigationProps/appInstanceId'
import {selectProps} from '@/state/globalNavigationProps/selectors'
import type {RootState} from '@/state/rootReducer'

export const withIsScreenFocusedProvider = createWrapper(
  'IsScreenFocusedContainer',
  ({children}) => {
    const isFocusedInHost = useIsFocusedInHost()
    // The cover does not come again when the screen is drawn in another window.
    const [awaitsCover, setAwaitsCover] = useKeptState('awaits its cover', useStartsCovered())
    useEffect(() => {
      if (awaitsCover && !isFocusedInHost) setAwaitsCover(false)
    }, [awaitsCover, isFocusedInHost, setAwaitsCover])

    const isScreenFocused = isFocusedInHost && !awaitsCover
    const focus = useMemo(() => ({isScreenFocused}), [isScreenFocused])
    return <IsScreenFocusedContext value={focus}>{children}</IsScreenFocusedContext>
  },
)

/** A link to a modal first shows the screen below it. That screen must not count as visible in between, or it
 * would start what it does when the user comes back to it. */
function useStartsCovered() {
  const store = useStore<RootState>()
  const componentId = useHostComponentId()
  const appInstanceId = useGlobalNavigationAppInstanceIdContext()
  return () => {
    const {initialIsScreenFocusedData}: {initialIsScreenFocusedData?: InitialIsScreenFocusedData} =
      selectProps(store.getState(), appInstanceId, componentId) ?? {}
    return initialIsScreenFocusedData?.isScreenFocused === false
  }
}
