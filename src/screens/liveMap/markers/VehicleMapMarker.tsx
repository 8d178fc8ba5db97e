import {memo, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
} from 'react-native-reanimated'

import {Marker} from '@/components/Map/Marker'
import type {AnimatedMarkerProps} from '@/components/Map/map.types'
import {withSpring} from '@/components/Motion/withSpring'
import {VehicleAvatarImage} from '@/components/VehicleImage/VehicleAvatarImage'
import {ACTIVE_VEHICLE_MARKER_ZINDEX} from '@/components/VehicleMarker/zIndex'
import type {RootState} from '@/state/rootReducer'
import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {ACTIVE_MARKER_AVATAR_BORDER_WIDTH, ACTIVE_MARKER_AVATAR_SIZE} from '../map/sizes'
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
/** At this scale, the avatar hides the whole pin. */
const HIDDEN_PIN_SCALE = 0.65
/** In milliseconds: until the springs have stopped. */
const GROWING_TIME = 800

interface VehicleMapMarkerProps {
  vehicleId: string
  index: number
  isActive: boolean
  onPress: (vehicleId: string) => void
}

/** The marker of a vehicle. When the vehicle becomes active, its picture rises on a pin, with the vehicle's
 * status below. */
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
            // The small picture is already loaded if the user has pressed the vehicle on the map.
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

/** Animations know at once which vehicle is active. If the others learned it from a render, the previously
 * active marker would first jump to the new one's position. */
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

/** From 0, the picture alone at the vehicle's position, to 1, the picture on top of the pin, which is its place
 * in the layout. */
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

/** Returns a value once it has not changed for the given time. */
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
  // Touches beside the pin go to the map and its other markers.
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
