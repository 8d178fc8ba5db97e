import {useCallback} from 'react'

import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

/** Leaves the camera to the user, who has begun to move the map. */
export function useReleaseMap() {
  const {animatedMapBoundData} = useVehiclesMapViewContext()
  return useCallback(() => {
    'worklet'
    const {mode, boundAfterMapPaddingDetermined, skipRecenterCalloutRender} =
      animatedMapBoundData.get()
    const isReleased = mode === 'none' && !skipRecenterCalloutRender
    if (!boundAfterMapPaddingDetermined && !isReleased) animatedMapBoundData.set({mode: 'none'})
  }, [animatedMapBoundData])
}
