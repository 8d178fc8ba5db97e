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
import {withTimeZone} from './withTimeZone'
import {withTrackScreenViewOnScreenFocus} from './withTrackScreenViewOnScreenFocus'
import {withWindowDimensionsProvider} from './withWindowDimensionsProvider'

/** Wrappers around every component that the host creates. Each reads what those after it provide, and the last
 * one catches the failures of all. */
const outermost: readonly Wrapper[] = [
  withGlobalNavigationPropsActionsProvider,
  withGlobalNavigationAppInstanceIdProvider,
  withTheme,
  withStoreProvider,
  withWindowDimensionsProvider,
  withScreenHostContext,
  withErrorBoundary,
]

/** From the innermost wrapper outwards, like every chain. */
export const screenChain: readonly Wrapper[] = [
  withTimeZone,
  withNavigationConstants,
  withNavigationOptions,
  withSafeAreaProvider,
  withGestureRootView,
  withBottomSheetStack,
  withTrackScreenViewOnScreenFocus,
  withIsScreenFocusedProvider,
  withGlobalNavigationPropsForScreen,
  ...outermost,
]

export const overlayChain: readonly Wrapper[] = [
  withTimeZone,
  withNavigationConstantsForOverlays,
  withNavigationOptions,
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
