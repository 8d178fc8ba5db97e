/*
 * Holds the camera's state in a shared value and turns a reported event into a new state and at
 * most one movement. `report` is a worklet: it asks `nextCamera` for both, stores the state at
 * once and hands the movement to the RN thread, where `carryOut` calls the map. An 'aim' does not
 * touch the map itself: after its delay it reports 'viewChanged' with a freshly found view, which
 * passes through `nextCamera` again.
 */
import {type RefObject, useCallback, useEffect, useRef, useState} from 'react'
import {useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {applyPadding} from '@/components/Map/applyPadding'
import type {MapHandle} from '@/components/Map/map.types'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {createWishes} from './createWishes'
import {
  type CameraEvent,
  type CameraTarget,
  FOLLOWS_VEHICLE,
  type MapMove,
  nextCamera,
  type View,
} from './nextCamera'

/** Keeps the state of the camera, and moves the map as `nextCamera` decides. */
export function useCamera(
  mapView: RefObject<MapHandle | null>,
  findView: (target: CameraTarget) => View,
) {
  const animatedCamera = useSharedValue(FOLLOWS_VEHICLE)
  // Its own, because a sheet that moves must not take away what the user waits for.
  const [wish] = useState(createWishes)
  // A last wish on unmount outdates an aim that is still waiting, so its timer reports nothing.
  useEffect(() => () => void wish(), [wish])

  // Breaks a circle: `report` needs `carryOut`, whose timer needs `report`. The effect below fills
  // it in.
  const lookAgain = useRef((_target: CameraTarget) => {})
  const carryOut = useLatestCallback((move: MapMove) => {
    const map = mapView.current
    if (move.kind === 'aim') {
      const isWanted = wish()
      setTimeout(() => {
        if (isWanted()) lookAgain.current(move.target)
      }, move.delay)
    } else if (map) moveMap(map, move)
  })
  const report = useCallback(
    (event: CameraEvent) => {
      'worklet'
      const camera = animatedCamera.get()
      const [next, move] = nextCamera(camera, event)
      if (next !== camera) animatedCamera.set(next)
      if (move) scheduleOnRN(carryOut, move)
    },
    [animatedCamera, carryOut],
  )
  useEffect(() => {
    lookAgain.current = target => report({name: 'viewChanged', view: findView(target)})
  }, [findView, report])
  return {animatedCamera, report}
}

function moveMap(map: MapHandle, move: Exclude<MapMove, {kind: 'aim'}>) {
  switch (move.kind) {
    case 'jump':
      return map.setCamera(move.camera)
    case 'glide':
      return map.animateCamera(move.camera, {duration: move.duration})
    case 'fit':
      return map.fitToCoordinates(move.places, {
        edgePadding: move.edgePadding,
        animated: move.isAnimated,
      })
    case 'applyPadding':
      return void applyPadding(map)
  }
}
