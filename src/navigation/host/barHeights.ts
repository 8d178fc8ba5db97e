import {isIOS} from '@/platform/device/operatingSystem'
import {windowInsets} from '@/platform/safeArea/safeArea'

import type {HostConstants, ScreenOptions} from './host.types'

/** Without the status bar, behind which the top bar reaches up. */
export const barHeight = () => (isIOS() ? 44 : 56)

export function barHeights(): HostConstants {
  return {statusBarHeight: windowInsets().top, topBarHeight: barHeight(), bottomTabsHeight: 0}
}

/** On Android an overlay begins below the status bar unless it asks for the whole window. */
export const overlayTop = ({drawBehind, visible}: NonNullable<ScreenOptions['statusBar']>) =>
  isIOS() || drawBehind || visible === false ? 0 : windowInsets().top
