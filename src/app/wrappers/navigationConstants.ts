import type {NavigationConstants} from '@/navigation/context/useNavigationConstants'
import type {HostConstants, ScreenOptions} from '@/navigation/host/host.types'
import {isIOS} from '@/platform/device/operatingSystem'

/** Measured and reported heights may differ by the rounding to whole pixels. */
const TOLERANCE = 2
const areEqual = (a: number, b: number) => Math.abs(a - b) <= TOLERANCE

interface Heights {
  windowHeight: number
  /** Of the area that the host gives the screen. */
  screenHeight: number
}

export function screenConstants(
  host: HostConstants,
  {windowHeight, screenHeight}: Heights,
  {topBar}: ScreenOptions,
): NavigationConstants {
  const barsHeight = host.statusBarHeight + host.topBarHeight
  const coveredByTopBar = topBar?.drawBehind ? 0 : barsHeight
  // Some Android phones end the window below the status bar, others lay it over the window.
  const reachesWholeWindow = isIOS() || areEqual(screenHeight + coveredByTopBar, windowHeight)
  return {
    ...host,
    screenTopOffset: topBar?.drawBehind ? barsHeight : 0,
    occupiableScreenHeight:
      windowHeight - coveredByTopBar - (reachesWholeWindow ? 0 : host.statusBarHeight),
  }
}

export function overlayConstants(
  host: HostConstants,
  windowHeight: number,
  {statusBar}: ScreenOptions,
): NavigationConstants {
  const startsBelowStatusBar = !statusBar?.drawBehind && statusBar?.visible !== false
  return {
    ...host,
    screenTopOffset: startsBelowStatusBar ? 0 : host.statusBarHeight,
    occupiableScreenHeight:
      windowHeight - (startsBelowStatusBar && !isIOS() ? host.statusBarHeight : 0),
  }
}
