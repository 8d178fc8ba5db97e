import {type ReactNode, useMemo} from 'react'

import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {
  type NavigationConstants,
  NavigationConstantsContext,
} from '@/navigation/context/useNavigationConstants'
import {useNavigationOptions} from '@/navigation/context/useNavigationOptions'
import {type BarHeights, useBarHeights} from '@/navigation/host/barHeights'
import type {ScreenOptions} from '@/navigation/host/host.types'
import {createWrapper} from '@/navigation/wrappers/createWrapper'

import {componentConstants, overlayConstants, screenConstants} from './navigationConstants'

type Compute = (
  bars: BarHeights,
  windowHeight: number,
  options: ScreenOptions,
) => NavigationConstants

const providerOf =
  (compute: Compute) =>
  ({children}: {children: ReactNode}) => {
    const bars = useBarHeights()
    const {height} = useWindowDimensions()
    const options = useNavigationOptions()
    const constants = useMemo(() => compute(bars, height, options), [bars, height, options])
    return <NavigationConstantsContext value={constants}>{children}</NavigationConstantsContext>
  }

export const withNavigationConstants = createWrapper(
  'NavigationConstantsContainer',
  providerOf(screenConstants),
)

export const withNavigationConstantsForOverlays = createWrapper(
  'NavigationConstantsForOverlaysProviderContainer',
  providerOf(overlayConstants),
)

export const withNavigationConstantsForComponents = createWrapper(
  'NavigationConstantsForComponentsProviderContainer',
  providerOf(componentConstants),
)
