import {StyleSheet, View} from 'react-native'

import {RectButton} from '@/components/Pressable/RectButton'
import {BottomSheetContextRegistry} from '@/components/Sheet/bottomSheetContextRegistry'
import {BottomSheetStackRegistry} from '@/components/Sheet/bottomSheetStack'
import {Text} from '@/components/Text/Text'
import {VehicleImage} from '@/components/VehicleImage/VehicleImage'
import {Icon} from '@/icons/Icon'
import {MAX_FONT_SCALE_IN_BARS} from '@/platform/text/PlatformText'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {truncateString} from './truncateString'

const IMAGE_SIZE = 35

/** The name of the vehicle whose trip is shown. A press closes the trip. */
export function TripsTitle({vehicleId}: {vehicleId: string}) {
  const theme = useTheme()
  const vehicle = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId}))
  const model = [vehicle?.make, vehicle?.model, vehicle?.year].filter(Boolean).join(' ')
  return (
    <RectButton
      onPress={dismissSheetsAboveTheFirst}
      style={[styles.pill, {backgroundColor: theme['surface/card-map']}]}
    >
      <Icon name="back" size={20} color={theme['text/link']} />
      <VehicleImage vehicleId={vehicleId} size={IMAGE_SIZE} style={styles.image} />
      <View style={styles.texts}>
        <Text numberOfLines={1} maxFontSizeMultiplier={MAX_FONT_SCALE_IN_BARS} style={styles.name}>
          {truncateString(vehicle?.displayName, 18)}
        </Text>
        <Text numberOfLines={1} maxFontSizeMultiplier={MAX_FONT_SCALE_IN_BARS} style={styles.model}>
          {truncateString(model, 30)}
        </Text>
      </View>
    </RectButton>
  )
}

function dismissSheetsAboveTheFirst() {
  const names = BottomSheetStackRegistry.get('VehiclesScreen')?.getAnimatedStackRef().current ?? []
  for (const name of names.slice(1)) {
    BottomSheetContextRegistry.get(name)?.dismiss()
  }
}

const styles = StyleSheet.create({
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 44,
    paddingLeft: 8,
    paddingRight: 18,
    borderRadius: 22,
    overflow: 'hidden',
  },
  image: {borderRadius: IMAGE_SIZE / 2},
  texts: {flexShrink: 1},
  name: {fontSize: 16, fontFamily: fonts.helveticaNowBold},
  model: {fontSize: 11},
})
