import {useCallback, useEffect, useMemo, useRef, useState} from 'react'
import type {LayoutChangeEvent} from 'react-native'

import {boundingCorners} from './boundingCorners'
import type {Coordinate, EdgePadding, MapHandle} from './map.types'

interface FollowingCameraOptions {
  edgePadding: EdgePadding
  mapPadding?: EdgePadding | undefined
  /** True while a sheet over the map is moving. */
  isCoverMoving?: boolean
}

/** Keeps coordinates in view until the user moves the map, even when they or the size of the map change. */
export function useFollowingCamera(
  places: readonly Coordinate[],
  {edgePadding, isCoverMoving = false, mapPadding}: FollowingCameraOptions,
) {
  const map = useRef<MapHandle>(null)
  const [isReady, setIsReady] = useState(false)
  const [isFollowing, setIsFollowing] = useState(true)
  const [size, setSize] = useState('')
  const corners = useMemo(() => boundingCorners(places), [places])
  const fit = useCallback(() => {
    if (corners.length > 0) map.current?.fitToCoordinates(corners, {edgePadding})
  }, [corners, edgePadding])
  useEffect(() => {
    if (isReady && isFollowing && !isCoverMoving) fit()
  }, [fit, isFollowing, isCoverMoving, isReady, mapPadding, size])
  return {
    isFollowing,
    follow() {
      // A sheet may have covered them meanwhile.
      if (isFollowing) fit()
      setIsFollowing(true)
    },
    mapProps: {
      ref: map,
      mapPadding,
      onMapReady: () => setIsReady(true),
      onLayout: ({nativeEvent: {layout}}: LayoutChangeEvent) =>
        setSize(`${layout.width} ${layout.height}`),
      onPanDrag: () => setIsFollowing(false),
      onRegionChange(_region: unknown, {isGesture}: {isGesture: boolean}) {
        if (isGesture) setIsFollowing(false)
      },
    },
  }
}
