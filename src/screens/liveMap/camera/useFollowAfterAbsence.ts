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
  /** Set to true to aim the camera again. The sheet then does so when it has come to rest. */
  animatedShouldAim: SharedValue<boolean>
  appInactiveTimeThreshold?: number
}

/** When the user returns after a while, the camera follows again what he had moved it away from. */
export function useFollowAfterAbsence({
  context: {isOnTop},
  animatedShouldAim,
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
          animatedShouldAim.set(true)
        }
      }),
    [animatedCamera, animatedShouldAim, appInactiveTimeThreshold, isOnTop],
  )
}
