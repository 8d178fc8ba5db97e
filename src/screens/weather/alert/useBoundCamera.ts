import {useCallback, useEffect, useMemo, useRef, useState} from 'react'

import {boundingCorners} from '@/components/Map/boundingCorners'
import type {Coordinate, MapHandle} from '@/components/Map/map.types'
import {isIOS} from '@/platform/device/operatingSystem'

const EDGE_PADDING = isIOS()
  ? {top: 15, right: 10, bottom: 15, left: 10}
  : {top: 5, right: 5, bottom: 5, left: 5}

/** Keeps places in view, also when they change, until the user moves the map. */
export function useBoundCamera(places: readonly Coordinate[]) {
  const map = useRef<MapHandle>(null)
  const [isReady, setIsReady] = useState(false)
  const [isBounded, setIsBounded] = useState(true)
  const corners = useMemo(() => boundingCorners(places), [places])
  const fit = useCallback(
    () => map.current?.fitToCoordinates(corners, {edgePadding: EDGE_PADDING}),
    [corners],
  )
  useEffect(() => {
    if (isReady && isBounded) fit()
  }, [fit, isBounded, isReady])
  return {
    isBounded,
    bound() {
      // A sheet may have covered them in the meantime.
      if (isBounded) fit()
      setIsBounded(true)
    },
    mapProps: {
      ref: map,
      onMapReady: () => setIsReady(true),
      onPanDrag: () => setIsBounded(false),
      onRegionChange(_region: unknown, {isGesture}: {isGesture: boolean}) {
        if (isGesture) setIsBounded(false)
      },
    },
  }
}
