import {useCallback} from 'react'

import {useMapCamera} from '../map/VehiclesMapViewContext'
import {FREE} from './cameraState'

/** Frees the camera from what it follows, after the user has started to move the map. */
export function useFreeCamera() {
  const {animatedCamera} = useMapCamera()
  return useCallback(() => {
    'worklet'
    if (animatedCamera.get().state === 'following') animatedCamera.set(FREE)
  }, [animatedCamera])
}
