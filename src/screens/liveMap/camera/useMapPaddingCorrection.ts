/*
 * Corrects the map on Android after its padding has changed. The reaction compares paddings on the
 * UI thread and skips the work while the camera is being set along with the marker anyway.
 * Otherwise it sends the marker's position to `correct` on the RN thread, which centres the map on
 * it if the vehicle is followed, and else only has the padding applied.
 */
import {useCallback} from 'react'
import {useAnimatedReaction} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {applyPadding} from '@/components/Map/applyPadding'
import type {Coordinate, EdgePadding} from '@/components/Map/map.types'
import {isAndroid} from '@/platform/device/operatingSystem'

import {useVehicleSwitcherCardsContext} from '../cards/VehicleSwitcherCardsContext'
import {useMapCamera} from '../map/VehiclesMapViewContext'
import {isCameraOnMarker} from './followCamera'

/** Keeps the centre of the map in the middle of the visible part. */
export function useMapPaddingCorrection() {
  const {animatedCurrentVehicle} = useVehicleSwitcherCardsContext()
  const {
    animatedActiveMarkerCoordinateLatitude,
    animatedActiveMarkerCoordinateLongitude,
    animatedCamera,
    animatedMapPadding,
    getMapViewRef,
  } = useMapCamera()

  const correct = useCallback(
    (marker: Coordinate) => {
      const map = getMapViewRef().current
      if (!map) return
      // Checked here, because a button may have moved the camera elsewhere meanwhile.
      if (animatedCamera.get().target === 'vehicle') map.setCamera({center: marker})
      else void applyPadding(map)
    },
    [animatedCamera, getMapViewRef],
  )

  // Settled outside the worklet, which then captures a plain boolean.
  const isNeeded = isAndroid()
  useAnimatedReaction(
    () => animatedMapPadding.get(),
    (padding, before) => {
      // `before` is null on the first run, when no padding has changed yet.
      if (!isNeeded || before === null || isSamePadding(padding, before)) return
      // A camera that glides along is set in every frame.
      if (isCameraOnMarker(animatedCurrentVehicle.get(), animatedCamera.get().target)) return
      // Both coordinates are read now, so `correct` gets the position as it was when the padding
      // changed.
      scheduleOnRN(correct, {
        latitude: animatedActiveMarkerCoordinateLatitude.get(),
        longitude: animatedActiveMarkerCoordinateLongitude.get(),
      })
    },
  )
}

/**
 * Compares the edges, because a new object may hold the same padding.
 */
function isSamePadding(a: EdgePadding, b: EdgePadding) {
  'worklet'
  return a.top === b.top && a.right === b.right && a.bottom === b.bottom && a.left === b.left
}
