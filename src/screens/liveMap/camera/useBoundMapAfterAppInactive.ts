import {useEffect, useRef, useState} from 'react'
import type {SharedValue} from 'react-native-reanimated'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {appState} from '@/platform/appState/appState'
import {APP_INACTIVE_TIME_THRESHOLD} from '@/platform/appState/inactivity'
import {now} from '@/platform/clock/clock'

import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'

interface Options {
  /** The context of the calling sheet. */
  context: Pick<BottomSheet, 'isOnTop'>
  /** Set to true to move the map again. The sheet then does so when it has come to rest. */
  animatedTriggerMapBoundUpdate: SharedValue<boolean>
  appInactiveTimeThreshold?: number
}

/** When the user returns after a while, restores the view of a map that he had moved. */
export function useBoundMapAfterAppInactive({
  context: {isOnTop},
  animatedTriggerMapBoundUpdate,
  appInactiveTimeThreshold = APP_INACTIVE_TIME_THRESHOLD,
}: Options) {
  const {animatedCamera} = useVehiclesMapViewContext()
  const [createdAt] = useState(now)
  const leftAt = useRef(createdAt)
  useEffect(
    () =>
      appState.onChange(state => {
        if (!isOnTop.get()) return
        if (state !== 'active') {
          leftAt.current = now()
          return
        }
        const hasBeenAway = now() - leftAt.current > appInactiveTimeThreshold
        if (hasBeenAway && animatedCamera.get().state === 'free') {
          animatedTriggerMapBoundUpdate.set(true)
        }
      }),
    [animatedCamera, animatedTriggerMapBoundUpdate, appInactiveTimeThreshold, isOnTop],
  )
}
