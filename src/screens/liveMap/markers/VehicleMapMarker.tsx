import {memo, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
} from 'react-native-reanimated'
import {useSelector} from 'react-redux'
import {Marker} from '@/components/Map/Marker'
import type {AnimatedMarkerProps} from '@/components/Map/map.types'
import {withSpring} from '@/components/Motion/withSpring'
import {VehicleAvatarImage} from '@/components/VehicleImage/VehicleAvatarImage'
import {ACTIVE_VEHICLE_MARKER_ZINDEX} from '@/components/VehicleMarker/zIndex'
import type {RootState} from '@/state/rootReducer'
import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {ACTIVE_MARKER_AVATAR_BORDER_WIDTH, ACTIVE_MARKER_AVATAR_SIZE} from '../map/mapConstants'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {
  ACTIVE_ANCHOR,
  ACTIVE_BOX,
  ACTIVE_PLACE,
  PIN_RISE,
  PIN_WIDTH,
  RESTING_AVATAR_SCALE,
  RESTING_BOX,
  STATUS_SIZE,
  SWING_ROOM,
} from './markerLayout'
import {Pin} from './Pin'
import {RESTING_GLIDE} from './restingGlide'
import {restingPicture} from './restingPicture'
import {VehicleStatusMarker} from './VehicleStatusMarker/VehicleStatusMarker'

const SPRING = {damping: 18, stiffness: 200, mass: 1}
const STATUS_DELAY = 100
/** The pin is behind the avatar then, with its tip too. */
const HIDDEN_PIN_SCALE = 0.65
/** Until the springs have come to rest. */
const GROWING_TIME = 800

interface VehicleMapMarkerProps {
  vehicleId: string
  index: number
  isActive: boolean
  onPress: (vehicleId: string) => void
}

/** A vehicle's avatar, which rises on a pin over the vehicle's status when it becomes the active one. */
export const VehicleMapMarker = memo(function VehicleMapMarker({
  index,
  isActive,
  onPress,
  vehicleId,
}: VehicleMapMarkerProps) {
  const theme = useTheme()
  const coordinate = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.coordinate,
  )
  const name = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.displayName,
  )
  const smallPicture = useSelector((state: RootState) => {
    const vehicle = getVehicleByVehicleId(state, {vehicleId})
    return vehicle && restingPicture(selectAddresses(state).API_URL, vehicle)
  })
  const animatedProps = useActivePlace(vehicleId)
  const {avatarStyle, pinStyle, statusStyle} = useGrowth(isActive)
  const wasActive = useSettled(isActive, GROWING_TIME)
  const isLarge = isActive || wasActive
  if (!coordinate) return null

  return (
    <Marker
      accessibilityLabel={name}
      coordinate={coordinate}
      coordinateAnimationDuration={RESTING_GLIDE}
      anchor={isLarge ? ACTIVE_ANCHOR : undefined}
      animatedProps={animatedProps}
      isMoving={isActive !== wasActive}
      zIndex={isActive ? ACTIVE_VEHICLE_MARKER_ZINDEX : index + 1}
      onPress={() => onPress(vehicleId)}
    >
      <View style={isLarge ? styles.activeBox : styles.restingBox}>
        <Animated.View style={[isLarge ? styles.head : styles.restingHead, avatarStyle]}>
          <View style={[styles.border, {backgroundColor: theme['generic/light-dark']}]} />
          {isLarge && (
            <Animated.View style={[styles.pin, pinStyle]}>
              <Pin />
            </Animated.View>
          )}
          <VehicleAvatarImage
            vehicleId={vehicleId}
            size={ACTIVE_MARKER_AVATAR_SIZE}
            // It was to be seen on the map already if the user has pressed it there.
            placeholder={smallPicture}
            placeholderContentFit="contain"
          />
        </Animated.View>
        {isLarge && (
          <Animated.View style={[styles.status, statusStyle]}>
            <VehicleStatusMarker vehicleId={vehicleId} />
          </Animated.View>
        )}
      </View>
    </Marker>
  )
})

/** The animation knows at once which vehicle is the active one. Were the others told by a drawing, the last one
 * would leap to the place of the new one before it. */
function useActivePlace(vehicleId: string) {
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  const {
    animatedActiveMarkerCoordinateLatitude: latitude,
    animatedActiveMarkerCoordinateLongitude: longitude,
  } = useVehiclesMapViewContext()
  return useDerivedValue(
    (): AnimatedMarkerProps =>
      animatedCurrentVehicle.get()?.id === vehicleId
        ? {coordinate: {latitude: latitude.get(), longitude: longitude.get()}}
        : {},
    [animatedCurrentVehicle, latitude, longitude, vehicleId],
  )
}

/** From 0, the bare avatar on the vehicle's place, to 1, the avatar in the head of the pin. It is laid out there. */
function useGrowth(isActive: boolean) {
  const growth = useSharedValue(isActive ? 1 : 0)
  const statusGrowth = useSharedValue(isActive ? 1 : 0)
  useEffect(() => {
    const end = isActive ? 1 : 0
    growth.set(withSpring(end, SPRING))
    statusGrowth.set(withDelay(end * STATUS_DELAY, withSpring(end, SPRING)))
  }, [growth, isActive, statusGrowth])

  const avatarStyle = useAnimatedStyle(() => ({
    transform: [
      {translateY: PIN_RISE * (1 - growth.get())},
      {scale: RESTING_AVATAR_SCALE + (1 - RESTING_AVATAR_SCALE) * growth.get()},
    ],
  }))
  const pinStyle = useAnimatedStyle(() => ({
    transform: [{scale: HIDDEN_PIN_SCALE + (1 - HIDDEN_PIN_SCALE) * growth.get()}],
  }))
  const statusStyle = useAnimatedStyle(() => ({
    transform: [{translateY: 10 * (1 - statusGrowth.get())}, {scale: statusGrowth.get()}],
  }))
  return {avatarStyle, pinStyle, statusStyle}
}

/** What a value has been for the given time. */
function useSettled(value: boolean, duration: number) {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const end = setTimeout(() => setSettled(value), duration)
    return () => clearTimeout(end)
  }, [duration, value])
  return settled
}

const HEAD_SIZE = {width: PIN_WIDTH, height: PIN_WIDTH}
const styles = StyleSheet.create({
  // Beside the pin the map is pressed, and what stands there.
  activeBox: {...ACTIVE_BOX, pointerEvents: 'box-none'},
  restingBox: {...RESTING_BOX, pointerEvents: 'box-none'},
  restingHead: {
    ...HEAD_SIZE,
    position: 'absolute',
    top: (RESTING_BOX.height - PIN_WIDTH) / 2 - PIN_RISE,
    left: 0,
    padding: ACTIVE_MARKER_AVATAR_BORDER_WIDTH,
  },
  head: {
    ...HEAD_SIZE,
    position: 'absolute',
    top: SWING_ROOM,
    left: ACTIVE_PLACE.x - PIN_WIDTH / 2,
    padding: ACTIVE_MARKER_AVATAR_BORDER_WIDTH,
  },
  border: {...HEAD_SIZE, position: 'absolute', top: 0, left: 0, borderRadius: PIN_WIDTH / 2},
  pin: {...HEAD_SIZE, position: 'absolute', top: 0, left: 0},
  status: {
    position: 'absolute',
    top: ACTIVE_PLACE.y - STATUS_SIZE / 2,
    left: ACTIVE_PLACE.x - STATUS_SIZE / 2,
  },
})
