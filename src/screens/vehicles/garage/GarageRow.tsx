import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated'

import {SortHandle} from '@/components/SortableList/SortHandle'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {Text} from '@/components/Text/Text'
import {MAP_AVATAR_SIZE} from '@/components/VehicleImage/mapAvatarSize'
import {VehicleAvatarImage} from '@/components/VehicleImage/VehicleAvatarImage'
import {outOfReach} from '@/platform/accessibility/outOfReach'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {formatModelBesideName} from '@/state/vehicles/formatModel'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

export const ROW_HEIGHT = 90
const AVATAR_SIZE = 50

interface GarageRowProps {
  vehicleId: string
  /** Whether the map shows this vehicle. */
  isShown: boolean
  isSorting: boolean
  /** From 0 to 1 while the handles appear. */
  sorting: SharedValue<number>
  /** From 0 to 1, repeatedly. */
  pulse: SharedValue<number>
  onPress: (vehicleId: string) => void
}

/** A vehicle that can be selected or moved. */
export const GarageRow = memo(function GarageRow({
  isShown,
  isSorting,
  onPress,
  pulse,
  sorting,
  vehicleId,
}: GarageRowProps) {
  const theme = useTheme()
  const vehicle = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId}))
  const unfolding = useAnimatedStyle(() => ({
    width: ROW_HEIGHT * sorting.get(),
    transform: [{scale: interpolate(sorting.get(), [0.5, 1], [0, 1], Extrapolation.CLAMP)}],
  }))
  if (!vehicle) return null
  const {displayName, isRunning} = vehicle
  const model = formatModelBesideName(vehicle)
  const surface = theme['surface/cell-selected']
  return (
    <TableViewCell
      aria-current={isShown}
      backgroundColor={isShown && surface}
      onPress={isSorting ? undefined : () => onPress(vehicleId)}
      style={[styles.row, isShown && {borderColor: surface}]}
    >
      <View>
        {isRunning && <Pulse pulse={pulse} />}
        <VehicleAvatarImage vehicleId={vehicleId} size={MAP_AVATAR_SIZE} style={styles.avatar} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {displayName}
        </Text>
        {model && (
          <Text numberOfLines={1} style={[styles.model, {color: theme['text/body-2']}]}>
            {model}
          </Text>
        )}
      </View>
      <Animated.View {...(!isSorting && outOfReach)} style={unfolding}>
        <SortHandle label={displayName} style={styles.handle} />
      </Animated.View>
    </TableViewCell>
  )
})

/** Shows that the vehicle is driving. */
function Pulse({pulse}: Pick<GarageRowProps, 'pulse'>) {
  const theme = useTheme()
  const beat = useAnimatedStyle(() => ({
    opacity: interpolate(pulse.get(), [0, 0.5, 1], [1, 0.9, 0]),
    transform: [{scale: interpolate(pulse.get(), [0, 1], [1, 1.25])}],
  }))
  return <Animated.View style={[styles.pulse, {backgroundColor: theme['generic/green']}, beat]} />
}

const styles = StyleSheet.create({
  row: {height: ROW_HEIGHT, gap: 15, paddingRight: 0},
  texts: {flex: 1, gap: 4},
  name: {fontFamily: fonts.helveticaNowBold, fontSize: 17},
  model: {fontSize: 12},
  avatar: {width: AVATAR_SIZE, height: AVATAR_SIZE},
  pulse: {
    position: 'absolute',
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    borderRadius: AVATAR_SIZE / 2,
  },
  handle: {height: ROW_HEIGHT},
})
