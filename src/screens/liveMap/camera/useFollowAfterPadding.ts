import {useEffect, useState} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import type {CameraTarget} from './cameraState'
import {createWishes} from './createWishes'

/** Aims the camera at what it follows once the map has applied a new padding, which takes a while. Does nothing if
 * the user has chosen another view meanwhile. */
export function useFollowAfterPadding(delay: number) {
  const {animatedCamera, follow} = useVehiclesMapViewContext()
  // Its own, because a sheet that moves must not take away what the user waits for.
  const [wish] = useState(createWishes)
  useEffect(() => () => void wish(), [wish])

  return useLatestCallback((target: CameraTarget) => {
    const isWanted = wish()
    setTimeout(() => {
      if (isWanted() && animatedCamera.get().target === target) follow(target)
    }, delay)
  })
}
