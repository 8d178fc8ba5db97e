import type {Wrapper} from '@/navigation/wrappers/createWrapper'
import {withSafeAreaProvider} from '@/navigation/wrappers/withSafeAreaProvider'
import {withBottomSheetStack} from './withBottomSheetStack'
import {withErrorBoundary} from './withErrorBoundary'
import {withGestureRootView} from './withGestureRootView'
import {withGlobalNavigationAppInstanceIdProvider} from './withGlobalNavigationAppInstanceIdProvider'
import {withGlobalNavigationPropsActionsProvider} from './withGlobalNavigationPropsActionsProvider'
import {withGlobalNavigationPropsForScreen} from './withGlobalNavigationPropsForScreen'
import {withIsScreenFocusedProvider} from './withIsScreenFocusedProvider'
import {
  withNavigationConstants,
  withNavigationConstantsForComponents,
  withNavigationConstantsForOverlays,
} from './withNavigationConstants'
import {withNavigationOptions} from './withNavigationOptions'
import {withScreenHostContext} from './withScreenHostContext'
import {withStoreProvider} from './withStoreProvider'
import {withTheme} from './withTheme'
import {withTrackScreenViewOnScreenFocus} from './withTrackScreenViewOnScreenFocus'
import {withUnauthorizedData} from './withUnauthorizedData'
import {withWindowDimensionsProvider} from './withWindowDimensionsProvider'

/** What surrounds every component that the host creates. Each wrapper reads what those further down
 * provide, so that a failure in any of them is caught by the last. */
const outermost: readonly Wrapper[] = [
  withGlobalNavigationPropsActionsProvider,
  withGlobalNavigationAppInstanceIdProvider,
  withTheme,
  withStoreProvider,
  withWindowDimensionsProvider,
  withScreenHostContext,
  withErrorBoundary,
]

/** From the innermost outwards, as all chains. */
export const screenChain: readonly Wrapper[] = [
  withNavigationConstants,
  withNavigationOptions,
  withSafeAreaProvider,
  withGestureRootView,
  withUnauthorizedData,
  withBottomSheetStack,
  withTrackScreenViewOnScreenFocus,
  withIsScreenFocusedProvider,
  withGlobalNavigationPropsForScreen,
  ...outermost,
]

export const overlayChain: readonly Wrapper[] = [
  withNavigationConstantsForOverlays,
  withNavigationOptions,
  withUnauthorizedData,
  withBottomSheetStack,
  withGlobalNavigationPropsForScreen,
  withIsScreenFocusedProvider,
  ...outermost,
]

export const topBarComponentChain: readonly Wrapper[] = [
  withNavigationConstantsForComponents,
  withNavigationOptions,
  withGestureRootView,
  withGlobalNavigationPropsForScreen,
  ...outermost,
]
