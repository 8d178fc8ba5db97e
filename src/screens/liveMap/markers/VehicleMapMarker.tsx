import {memo, useEffect, useMemo, useState} from 'react'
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
  RESTING_SIZE,
  STATUS_SIZE,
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
const SHRINKING_TIME = 800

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
  const animatedProps = useActiveMarkerProps(vehicleId, index)
  const {avatarStyle, pinStyle, statusStyle} = useGrowth(isActive)
  const isLarge = useLingering(isActive, SHRINKING_TIME)
  // A phone has to draw the small marker once before it may stop to look.
  const isChanging = useLingering(isLarge, SHRINKING_TIME)
  const [isLoading, setIsLoading] = useState(true)
  if (!coordinate) return null

  return (
    <Marker
      accessibilityLabel={name}
      coordinate={coordinate}
      coordinateAnimationDuration={RESTING_GLIDE}
      anchor={isLarge ? ACTIVE_ANCHOR : undefined}
      animatedProps={animatedProps}
      tracksViewChanges={isChanging || isLoading}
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
            onLoad={() => setIsLoading(false)}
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
function useActiveMarkerProps(vehicleId: string, index: number) {
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  const {
    animatedActiveMarkerCoordinateLatitude: latitude,
    animatedActiveMarkerCoordinateLongitude: longitude,
  } = useVehiclesMapViewContext()
  const resting = useMemo((): AnimatedMarkerProps => ({zIndex: index + 1}), [index])
  return useDerivedValue((): AnimatedMarkerProps => {
    if (animatedCurrentVehicle.get()?.id !== vehicleId) return resting
    return {
      coordinate: {latitude: latitude.get(), longitude: longitude.get()},
      zIndex: ACTIVE_VEHICLE_MARKER_ZINDEX,
    }
  }, [resting, vehicleId])
}

/** From 0, the bare avatar on the vehicle's place, to 1, the avatar in the head of the pin. */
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
      {translateY: -PIN_RISE * growth.get()},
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

/** On for as long as told, and for a while after. */
function useLingering(isOn: boolean, duration: number) {
  const [isLingering, setIsLingering] = useState(isOn)
  if (isOn && !isLingering) setIsLingering(true)
  useEffect(() => {
    if (isOn) return
    const end = setTimeout(() => setIsLingering(false), duration)
    return () => clearTimeout(end)
  }, [duration, isOn])
  return isLingering
}

const HEAD_SIZE = {width: PIN_WIDTH, height: PIN_WIDTH}
const styles = StyleSheet.create({
  // Beside the pin the map is pressed, and what stands there.
  activeBox: {...ACTIVE_BOX, pointerEvents: 'box-none'},
  restingBox: {width: RESTING_SIZE, height: RESTING_SIZE},
  restingHead: {
    ...HEAD_SIZE,
    position: 'absolute',
    top: (RESTING_SIZE - PIN_WIDTH) / 2,
    left: (RESTING_SIZE - PIN_WIDTH) / 2,
    padding: ACTIVE_MARKER_AVATAR_BORDER_WIDTH,
  },
  head: {
    ...HEAD_SIZE,
    position: 'absolute',
    top: ACTIVE_PLACE.y - PIN_WIDTH / 2,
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
