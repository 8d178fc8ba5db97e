import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'

import {useWindowInsets} from '@/platform/safeArea/safeArea'

import {useOverlayTop} from './barHeights'
import {CreatedComponent} from './CreatedComponent'
import {isBlocking, overlayOptions} from './effectiveOptions'
import {Layer} from './Layer'
import type {Instance} from './model'
import {screenName} from './titleWords'
import {useColor} from './useColor'

const staysPut = {}

interface Props {
  overlay: Instance
  isReachable: boolean
}

export const OverlayView = memo(function OverlayView({overlay, isReachable}: Props) {
  const options = overlayOptions(overlay)
  const {statusBar = {}, layout = {}} = options
  const blocks = isBlocking(overlay)
  const colorOf = useColor()
  const insets = useWindowInsets()
  const top = useOverlayTop(statusBar)

  return (
    <Layer
      role={blocks ? 'dialog' : undefined}
      name={screenName(options)}
      phase="still"
      away={staysPut}
      isHidden={false}
      isReachable={isReachable}
      takesFocus={blocks && isReachable}
      style={{top, pointerEvents: blocks ? 'auto' : 'none'}}
    >
      <View
        pointerEvents={blocks ? 'auto' : 'box-none'}
        style={[styles.overlay, {backgroundColor: colorOf(layout.componentBackgroundColor)}]}
      >
        <SafeAreaInsetsContext value={{...insets, top: insets.top - top}}>
          <CreatedComponent
            instanceKey={overlay.key}
            id={overlay.id}
            name={overlay.name}
            passProps={overlay.passProps}
          />
        </SafeAreaInsetsContext>
      </View>
    </Layer>
  )
})

const styles = StyleSheet.create({overlay: {flex: 1}})
