import {isIOS} from '@/platform/device/operatingSystem'
import {windowInsets} from '@/platform/safeArea/safeArea'

import type {HostConstants} from './host.types'

/** Without the status bar. */
export const barHeight = () => (isIOS() ? 44 : 56)

/** On iOS the top bar reaches up behind the status bar; on Android it begins below. */
export function barHeights(): HostConstants {
  const statusBarHeight = windowInsets().top
  return {
    statusBarHeight,
    topBarHeight: isIOS() ? statusBarHeight + barHeight() : barHeight(),
    bottomTabsHeight: 0,
  }
}
