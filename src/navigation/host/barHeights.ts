import {useMemo} from 'react'

import {isIOS} from '@/platform/device/operatingSystem'
import {useWindowInsets} from '@/platform/safeArea/safeArea'

import type {ScreenOptions} from './host.types'

export interface BarHeights {
  statusBarHeight: number
  /** Of the bar itself, below the status bar. */
  topBarHeight: number
  bottomTabsHeight: number
}

/** Without the status bar, behind which the top bar reaches up. */
export const barHeight = () => (isIOS() ? 44 : 56)

export function useBarHeights(): BarHeights {
  const {top} = useWindowInsets()
  return useMemo(
    () => ({statusBarHeight: top, topBarHeight: barHeight(), bottomTabsHeight: 0}),
    [top],
  )
}

/** On Android an overlay begins below the status bar unless it asks for the whole window. */
export function useOverlayTop({drawBehind, visible}: NonNullable<ScreenOptions['statusBar']>) {
  const {top} = useWindowInsets()
  return isIOS() || drawBehind || visible === false ? 0 : top
}
