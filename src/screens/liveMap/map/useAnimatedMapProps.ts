import {useDerivedValue} from 'react-native-reanimated'

import type {AnimatedMapProps} from '@/components/Map/map.types'
import {isAndroid} from '@/platform/device/operatingSystem'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

import {glidingCamera} from '../camera/nextCamera'
import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

/** The props of the map that follow the sheets and the active marker in every frame. */
export function useAnimatedMapProps() {
  const {bottom} = useSafeAreaInsets()
  // Android's map ends above the system's buttons.
  const uncoveredBottom = isAndroid() ? bottom : 0
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  const {
    animatedActiveMarkerCoordinateLatitude,
    animatedActiveMarkerCoordinateLongitude,
    animatedCamera,
    animatedMapPadding,
    animatedMaxZoomLevel,
  } = useVehiclesMapViewContext()

  return useDerivedValue((): AnimatedMapProps => {
    const padding = animatedMapPadding.get()
    const marker = {
      latitude: animatedActiveMarkerCoordinateLatitude.get(),
      longitude: animatedActiveMarkerCoordinateLongitude.get(),
    }
    const camera = glidingCamera(animatedCamera.get(), animatedCurrentVehicle.get(), marker)
    return {
      // A sheet that is just sliding in covers less than the buttons.
      mapPadding: {...padding, bottom: Math.max(0, padding.bottom - uncoveredBottom)},
      maxZoomLevel: animatedMaxZoomLevel.get(),
      ...(camera && {camera}),
    }
  })
}
