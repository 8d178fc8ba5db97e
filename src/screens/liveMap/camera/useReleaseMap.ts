import {useCallback} from 'react'

import {useMapCamera} from '../map/VehiclesMapViewContext'

/** Lets the user control the camera, after he has started to move the map. */
export function useReleaseMap() {
  const {animatedMapBoundData} = useMapCamera()
  return useCallback(() => {
    'worklet'
    const {mode, boundAfterMapPaddingDetermined, skipRecenterCalloutRender} =
      animatedMapBoundData.get()
    const isReleased = mode === 'none' && !skipRecenterCalloutRender
    if (!boundAfterMapPaddingDetermined && !isReleased) animatedMapBoundData.set({mode: 'none'})
  }, [animatedMapBoundData])
}
