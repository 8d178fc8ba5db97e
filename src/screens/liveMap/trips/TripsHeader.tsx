import {Pressable, StyleSheet, View} from 'react-native'
import Animated, {interpolate, useAnimatedStyle} from 'react-native-reanimated'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {DefaultHandleComponent} from '@/components/Sheet/DefaultHandleComponent'
import {useSheetInside} from '@/components/Sheet/sheetInside'
import {snapToNext} from '@/components/Sheet/snapToNext'
import {SingleLineText} from '@/components/Text/SingleLineText'
import {VehicleImage} from '@/components/VehicleImage/VehicleImage'
import {Icon} from '@/icons/Icon'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {TRIPS_BOTTOM_SHEET_HEADER_HEIGHT} from '../heights'
import {useSheetVehicleId} from '../selection'
import {useTripsBottomSheetContext} from './tripSheets'

const IMAGE_SIZE = 35
/** The line under the header appears while the list moves so far beneath it. */
const FADE = 50

/** Leads back to the vehicles. A press beside the way back moves the sheet. */
export function TripsHeader() {
  const theme = useTheme()
  const vehicleId = useSheetVehicleId()
  const sheet = useTripsBottomSheetContext()
  const {listOffset} = useSheetInside()
  const lineStyle = useAnimatedStyle(() => ({
    opacity: interpolate(listOffset.get(), [0, FADE], [0, 1], 'clamp'),
  }))
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={() => snapToNext(sheet)}>
      <DefaultHandleComponent />
      <View style={styles.row}>
        <BorderlessButton
          aria-label="Back to the vehicle"
          hitSlop={10}
          onPress={() => sheet.getBottomSheetRef().current?.dismiss()}
          style={styles.back}
        >
          <Icon name="back" size={20} color={theme['button/primary']} />
          {vehicleId !== undefined && (
            <VehicleImage vehicleId={vehicleId} size={IMAGE_SIZE} style={styles.image} />
          )}
        </BorderlessButton>
        <SingleLineText role="heading" allowFontScaling={false} style={styles.title}>
          Trip Timeline
        </SingleLineText>
      </View>
      <Animated.View style={[styles.line, {backgroundColor: theme['border/primary']}, lineStyle]} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: TRIPS_BOTTOM_SHEET_HEADER_HEIGHT,
    paddingHorizontal: 15,
  },
  back: {flexDirection: 'row', alignItems: 'center', gap: 4, marginRight: 10},
  image: {borderRadius: IMAGE_SIZE / 2},
  title: {flex: 1, fontFamily: fonts.helveticaNowBold, fontSize: 20},
  line: {height: StyleSheet.hairlineWidth},
})
