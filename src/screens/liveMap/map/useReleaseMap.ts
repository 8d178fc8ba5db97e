import {useCallback} from 'react'

import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

/** Lets the user control the camera, after he has started to move the map. */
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
