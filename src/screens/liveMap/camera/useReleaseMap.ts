import {useCallback} from 'react'

import {useMapCamera} from '../map/VehiclesMapViewContext'
import {FREE} from './cameraState'

/** Lets the user control the camera, after he has started to move the map. */
export function useReleaseMap() {
  const {animatedCamera} = useMapCamera()
  return useCallback(() => {
    'worklet'
    if (animatedCamera.get().state === 'following') animatedCamera.set(FREE)
  }, [animatedCamera])
}
