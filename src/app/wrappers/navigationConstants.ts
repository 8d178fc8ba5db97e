import type {NavigationConstants} from '@/navigation/context/useNavigationConstants'
import type {BarHeights} from '@/navigation/host/barHeights'
import type {ScreenOptions} from '@/navigation/host/host.types'
import {isIOS} from '@/platform/device/operatingSystem'

export function screenConstants(
  bars: BarHeights,
  windowHeight: number,
  {topBar}: ScreenOptions,
): NavigationConstants {
  const barsHeight = bars.statusBarHeight + bars.topBarHeight
  return {
    ...bars,
    screenTopOffset: topBar?.drawBehind ? barsHeight : 0,
    occupiableScreenHeight: windowHeight - (topBar?.drawBehind ? 0 : barsHeight),
  }
}

export function overlayConstants(
  bars: BarHeights,
  windowHeight: number,
  {statusBar}: ScreenOptions,
): NavigationConstants {
  const startsBelowStatusBar = !statusBar?.drawBehind && statusBar?.visible !== false
  return {
    ...bars,
    screenTopOffset: startsBelowStatusBar ? 0 : bars.statusBarHeight,
    occupiableScreenHeight:
      windowHeight - (startsBelowStatusBar && !isIOS() ? bars.statusBarHeight : 0),
  }
}

/** A component in a top bar has no screen of its own. */
export const componentConstants = (bars: BarHeights): NavigationConstants => ({
  ...bars,
  screenTopOffset: 0,
  occupiableScreenHeight: 0,
})
