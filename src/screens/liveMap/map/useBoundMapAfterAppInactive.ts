import {useEffect, useRef, useState} from 'react'
import type {SharedValue} from 'react-native-reanimated'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {appState} from '@/platform/appState/appState'
import {APP_INACTIVE_TIME_THRESHOLD} from '@/platform/appState/inactivity'
import {now} from '@/platform/clock/clock'

import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

interface Options {
  /** Of the calling sheet. */
  context: Pick<BottomSheet, 'isLastInAnimatedStack'>
  /** Set when the map is to be bound again. The sheet does so when it has come to rest. */
  animatedTriggerMapBoundUpdate: SharedValue<boolean>
  appInactiveTimeThreshold?: number
}

/** Brings a map that the user has moved back to what it showed, when he returns after a while. */
export function useBoundMapAfterAppInactive({
  context: {isLastInAnimatedStack},
  animatedTriggerMapBoundUpdate,
  appInactiveTimeThreshold = APP_INACTIVE_TIME_THRESHOLD,
}: Options) {
  const {animatedMapBoundData} = useVehiclesMapViewContext()
  const [createdAt] = useState(now)
  const leftAt = useRef(createdAt)
  useEffect(
    () =>
      appState.onChange(state => {
        if (!isLastInAnimatedStack.get()) return
        if (state !== 'active') {
          leftAt.current = now()
          return
        }
        const hasBeenAway = now() - leftAt.current > appInactiveTimeThreshold
        if (hasBeenAway && animatedMapBoundData.get().mode === 'none') {
          animatedTriggerMapBoundUpdate.set(true)
        }
      }),
    [
      animatedMapBoundData,
      animatedTriggerMapBoundUpdate,
      appInactiveTimeThreshold,
      isLastInAnimatedStack,
    ],
  )
}
