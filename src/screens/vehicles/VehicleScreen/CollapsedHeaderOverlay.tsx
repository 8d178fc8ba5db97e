/*
 * Draws a strip as high as the top bar area, filled with the vehicle's picture, whose opacity
 * follows the collapsing of the header. On iOS a blur lies over the picture; elsewhere the picture
 * is merely made very faint.
 */
import {BlurView} from 'expo-blur'
import {StyleSheet} from 'react-native'
import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated'

import {collapsedOpacity} from '@/components/Motion/collapsedOpacity'
import {VehicleImage} from '@/components/VehicleImage/VehicleImage'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {isIOS} from '@/platform/device/operatingSystem'
import {useTheme} from '@/themes/useTheme'

interface CollapsedHeaderOverlayProps {
  vehicleId: string
  /**
   * Only reading is asked for, so a derived value fits as well and the overlay cannot move the
   * header.
   */
  shift: Pick<SharedValue<number>, 'get'>
  /**
   * Undefined until the header has been measured.
   */
  travel: number | undefined
}

/** The remaining part of the header behind the top bar. */
export function CollapsedHeaderOverlay({shift, travel, vehicleId}: CollapsedHeaderOverlayProps) {
  const theme = useTheme()
  const {screenTopOffset} = useNavigationConstants()
  const {width} = useWindowDimensions()
  // Runs as a worklet on the UI thread, so the fade keeps up with scrolling without rendering the
  // component again. Touches pass through the strip, which leaves what lies beneath it usable.
  const fade = useAnimatedStyle(() => ({opacity: collapsedOpacity(shift.get(), travel)}))
  return (
    <Animated.View pointerEvents="none" style={[styles.strip, {height: screenTopOffset}, fade]}>
      <VehicleImage
        vehicleId={vehicleId}
        size={width}
        contentFit="cover"
        style={[styles.picture, !isIOS() && {opacity: 0.1}]}
      />
      {isIOS() && (
        <BlurView
          tint={theme['blurview/blur-type']}
          intensity={100}
          style={StyleSheet.absoluteFill}
        />
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  strip: {
    zIndex: 1,
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
  },
  picture: {width: '100%', height: '100%'},
})
