import {type ReactNode, useEffect} from 'react'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {useDispatch} from 'react-redux'

import {SafeAreaProvider} from '@/platform/safeArea/safeArea'
import {useGlobalNavigationPropsComponentId} from '@/state/globalNavigationProps/componentId'
import {setInsets} from '@/state/safeArea/actions'

import {createWrapper} from './createWrapper'

/** Stores the insets of the screen that was shown last. */
export function SafeAreaStoringComponent({children}: {children?: ReactNode}) {
  const dispatch = useDispatch()
  const componentId = useGlobalNavigationPropsComponentId()
  const insets = useSafeAreaInsets()
  useEffect(() => {
    dispatch(setInsets(insets))
  }, [dispatch, componentId, insets])
  return children
}

export const withSafeAreaProvider = createWrapper('SafeAreaProviderContainer', ({children}) => (
  <SafeAreaProvider>
    <SafeAreaStoringComponent>{children}</SafeAreaStoringComponent>
  </SafeAreaProvider>
))
