import {memo} from 'react'
import {StyleSheet} from 'react-native'
import {ScreenStackItem} from 'react-native-screens'

import {isIOS} from '@/platform/device/operatingSystem'

import {ScreenBarsContext, useMeasuredBars, useOverlayTop} from './barHeights'
import {CreatedComponent} from './CreatedComponent'
import {effectiveOptions, useEffectiveOptions} from './effectiveOptions'
import {goBack} from './goBack'
import type {ScreenOptions} from './host.types'
import {hostState, useHostState} from './hostState'
import {LockedContent} from './LockedContent'
import {type Instance, withoutClosed} from './model'
import {nativeHeader} from './nativeHeader'
import {showTree} from './screenHost'
import {useColor} from './useColor'
import {useCoveredBottom} from './useCoveredBottom'

interface Props {
  screen: Instance
  below: Instance | undefined
  stackOptions: ScreenOptions
  hasTopBar: boolean
  isInSheet: boolean
}

/** A screen in one of the phone's own stacks. */
export const NativeScreen = memo(function NativeScreen({
  screen,
  below,
  stackOptions,
  hasTopBar,
  isInSheet,
}: Props) {
  const {
    topBar = {},
    statusBar = {},
    layout = {},
    popGesture,
    isContentLocked,
  } = useEffectiveOptions(stackOptions, screen)
  const defaults = useHostState(({defaultOptions}) => defaultOptions)
  const colorOf = useColor()
  const wayBack = below
    ? (effectiveOptions(defaults, stackOptions, below).topBar?.backButton ?? {})
    : null
  const overlayTop = useOverlayTop(statusBar)
  const [bars, measureBar] = useMeasuredBars(isInSheet)
  const pageColor = colorOf(layout.componentBackgroundColor)
  const bar = hasTopBar ? topBar : {...topBar, visible: false}

  return (
    <ScreenStackItem
      screenId={String(screen.key)}
      style={StyleSheet.absoluteFill}
      contentStyle={{
        backgroundColor: pageColor,
        paddingTop: bar.visible === false ? overlayTop : 0,
        paddingBottom: useCoveredBottom(screen.key),
      }}
      headerConfig={nativeHeader(screen, bar, wayBack, pageColor, colorOf)}
      // iOS asks the screen in front for these, Android whoever has set them last: see `SystemBars`.
      {...(isIOS() && {
        statusBarStyle: statusBar.style === 'dark' ? 'dark' : 'light',
        statusBarHidden: statusBar.visible === false,
      })}
      screenOrientation={layout.orientation?.join() === 'portrait' ? 'portrait' : 'default'}
      gestureEnabled={popGesture !== false}
      // From iOS 26 on, a drag to the right would otherwise leave the screen wherever it begins, also on a map.
      fullScreenSwipeEnabled={false}
      preventNativeDismiss={topBar.backButton?.popStackOnPress === false}
      onNativeDismissCancelled={goBack}
      onHeaderBackButtonClicked={goBack}
      onHeaderHeightChange={({nativeEvent}) => measureBar(nativeEvent.headerHeight)}
      onDismissed={({nativeEvent}) => {
        void showTree(withoutClosed(hostState().tree, screen.key, nativeEvent.dismissCount))
      }}
    >
      <ScreenBarsContext value={bars}>
        <CreatedComponent
          instanceKey={screen.key}
          id={screen.id}
          name={screen.name}
          passProps={screen.passProps}
        />
      </ScreenBarsContext>
      {isContentLocked && <LockedContent />}
    </ScreenStackItem>
  )
})
