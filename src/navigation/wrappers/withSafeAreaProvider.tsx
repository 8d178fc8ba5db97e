/*
 * Provides the safe area insets to a screen and copies them into the store. The storing component
 * reads them from context, so it has to sit inside the provider.
 */
import {type ReactNode, useContext, useEffect} from 'react'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {useDispatch} from 'react-redux'

import {SafeAreaProvider} from '@/platform/safeArea/safeArea'
import {setInsets} from '@/state/safeArea/actions'

import {HostedInstanceContext} from '../host/hostedInstance'
import {useHostState} from '../host/hostState'
import {createWrapper} from './createWrapper'

/** Stores the insets of what fills the window. A modal may float in its middle. */
export function SafeAreaStoringComponent({children}: {children?: ReactNode}) {
  const dispatch = useDispatch()
  const insets = useSafeAreaInsets()
  const {key} = useContext(HostedInstanceContext)
  // An instance counts as being in a modal when a screen of any modal in the tree has its key.
  const isInModal = useHostState(({tree}) =>
    tree.modals.some(({screens}) => screens.some(screen => screen.key === key)),
  )
  // Inside a modal nothing is dispatched, and the store keeps the insets it had.
  useEffect(() => {
    if (!isInModal) dispatch(setInsets(insets))
  }, [dispatch, insets, isInModal])
  return children
}

export const withSafeAreaProvider = createWrapper('SafeAreaProviderContainer', ({children}) => (
  <SafeAreaProvider>
    <SafeAreaStoringComponent>{children}</SafeAreaStoringComponent>
  </SafeAreaProvider>
))
