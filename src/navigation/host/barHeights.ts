import {createContext, useContext, useMemo, useState} from 'react'

import {isIOS} from '@/platform/device/operatingSystem'
import {useWindowInsets} from '@/platform/safeArea/safeArea'

import type {ScreenOptions} from './host.types'

export interface BarHeights {
  /** What the status bar covers: nothing of a sheet, which begins below it. */
  statusBarHeight: number
  /** Of the bar itself, below the status bar. */
  topBarHeight: number
}

/** Without the status bar, behind which the top bar reaches up. */
export const barHeight = () => (isIOS() ? 44 : 56)

/** Those of the enclosing screen on a phone. */
export const ScreenBarsContext = createContext<BarHeights | null>(null)

export function useBarHeights(): BarHeights {
  const {top} = useWindowInsets()
  const ofScreen = useContext(ScreenBarsContext)
  return useMemo(
    () => ofScreen ?? {statusBarHeight: top, topBarHeight: barHeight()},
    [ofScreen, top],
  )
}

/** The heights of a screen's bars, and the function that takes what the phone has measured: tablets, sheets and newer
 * systems have higher bars. */
export function useMeasuredBars(isInSheet: boolean) {
  const {top} = useWindowInsets()
  const statusBarHeight = isInSheet ? 0 : top
  const [topBarHeight, setTopBarHeight] = useState(barHeight)
  const bars = useMemo(() => ({statusBarHeight, topBarHeight}), [statusBarHeight, topBarHeight])
  const measure = (height: number) => {
    // A hidden bar has none.
    if (height > 0) setTopBarHeight(height - statusBarHeight)
  }
  return [bars, measure] as const
}

/** On Android an overlay begins below the status bar unless it asks for the whole window. */
export function useOverlayTop({drawBehind, visible}: NonNullable<ScreenOptions['statusBar']>) {
  const {top} = useWindowInsets()
  return isIOS() || drawBehind || visible === false ? 0 : top
}
