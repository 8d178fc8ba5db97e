import {type ReactNode, useEffect} from 'react'
import {StyleSheet} from 'react-native'
import Animated, {Extrapolation, interpolate, useAnimatedStyle} from 'react-native-reanimated'

import {BottomSheetModal} from '@/components/Sheet/BottomSheetModal'
import {BOTTOM_SHEET_BORDER_RADIUS} from '@/components/Sheet/borderRadius'
import {DefaultHandleComponent} from '@/components/Sheet/DefaultHandleComponent'
import {useClose} from '@/navigation/commands/useClose'
import {useTheme} from '@/themes/useTheme'

import {detailsSheet} from './sheetOfDetails'

/** In milliseconds: waits until the screen has opened. */
const DELAY = 250

export function DetailsSheet({children}: {children: ReactNode}) {
  const theme = useTheme()
  const sheet = detailsSheet.useSheet()
  const close = useClose()
  useEffect(() => {
    const opening = setTimeout(() => sheet.present(), DELAY)
    return () => clearTimeout(opening)
  }, [sheet])
  // The sheet has no rounded corners when it fills the screen.
  const corners = useAnimatedStyle(() => {
    const [, middle = 0, top = 0] = sheet.snapPoints.get()
    const radius = interpolate(
      sheet.animatedSnapPosition.get(),
      [middle, top],
      [BOTTOM_SHEET_BORDER_RADIUS, 0],
      Extrapolation.CLAMP,
    )
    return {borderTopLeftRadius: Math.floor(radius), borderTopRightRadius: Math.floor(radius)}
  })
  return (
    <BottomSheetModal
      sheet={sheet}
      index={1}
      accessibilityLabel="Details"
      backHandler={() => {
        close()
        return true
      }}
    >
      <Animated.View
        style={[styles.surface, {backgroundColor: theme['background/modal']}, corners]}
      >
        <DefaultHandleComponent />
        {children}
      </Animated.View>
    </BottomSheetModal>
  )
}

const styles = StyleSheet.create({surface: {flex: 1, overflow: 'hidden'}})
