import {useMemo, useState} from 'react'
import {
  type SharedValue,
  useAnimatedReaction,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated'

import {AnimatedPolyline} from '@/components/Map/AnimatedPolyline'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useMapVehicleId} from '../selection'
import {EDGED_WIDTH, isHardToSeeOnDark, ROUTE_WIDTH, useEdgeColor} from './lineLook'
import {findColorForSpeed, findMissingStretch, type Stretch} from './stretches'

/** The end of a trip in progress that its own line lacks: the way to the marker's current position. */
export function LiveLine() {
  const {
    animatedActiveMarkerCoordinateLatitude,
    animatedActiveMarkerCoordinateLongitude,
    animatedActiveMarkerMovementDescriptor,
    animatedGrowingPolylineStartLocationSnapshot,
  } = useVehiclesMapViewContext()

  // The marker may have moved while the trip was loading, whose line ends earlier.
  const [initial] = useState(() => findMissingStretch(animatedActiveMarkerMovementDescriptor.get()))
  const untold = useSharedValue(initial)
  useAnimatedReaction(
    () => animatedActiveMarkerMovementDescriptor.get(),
    (move, before) => {
      if (before && move !== before) untold.set(findMissingStretch(move))
    },
  )
  const growing = useDerivedValue((): Stretch => {
    const start = animatedGrowingPolylineStartLocationSnapshot.get()
    const end = {
      latitude: animatedActiveMarkerCoordinateLatitude.get(),
      longitude: animatedActiveMarkerCoordinateLongitude.get(),
    }
    return {start, end, speed: start.speed}
  })
  return (
    <>
      <StretchLine stretch={untold} />
      <StretchLine stretch={growing} />
    </>
  )
}

function StretchLine({stretch}: {stretch: Pick<SharedValue<Stretch | null>, 'get'>}) {
  const vehicleId = useMapVehicleId()
  const bands = useSelector((state: RootState) =>
    vehicleId ? state.speedBands.data?.[vehicleId]?.bands : undefined,
  )
  const line = useDerivedValue(() => {
    const drawn = stretch.get()
    return {
      coordinates: drawn
        ? [drawn.start, drawn.end].map(({latitude, longitude}) => ({latitude, longitude}))
        : [],
      strokeColor: findColorForSpeed(bands, drawn?.speed),
    }
  }, [bands, stretch])
  const edgeColor = useEdgeColor()
  const darkColors = useMemo(
    () => (edgeColor && bands?.map(({color}) => color).filter(isHardToSeeOnDark)) || [],
    [bands, edgeColor],
  )
  const edge = useDerivedValue(() => {
    const {coordinates, strokeColor} = line.get()
    const isDark = darkColors.includes(strokeColor)
    return {coordinates: isDark ? coordinates : [], strokeColor: edgeColor ?? strokeColor}
  }, [darkColors, edgeColor, line])
  return (
    <>
      {darkColors.length > 0 && <AnimatedPolyline line={edge} strokeWidth={EDGED_WIDTH} />}
      <AnimatedPolyline line={line} strokeWidth={ROUTE_WIDTH} />
    </>
  )
}
