import {useCallback, useRef, useState} from 'react'
import {type SharedValue, useAnimatedReaction, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {useStore} from 'react-redux'

import type {RootState} from '@/state/rootReducer'
import {useEveryChange} from '@/state/useEveryChange'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {nextCurrentVehicle} from './currentVehicle'

/** Tells animations of the vehicle whose card is the current one, and of nothing else: copying all
 * vehicles to them for every report would cost more than the animations. */
export function useCurrentVehicle(animatedCurrentIndex: SharedValue<number>, initialIndex: number) {
  const store = useStore<RootState>()
  const [initial] = useState(() =>
    nextCurrentVehicle(null, vehicleAt(store.getState(), initialIndex)),
  )
  const current = useRef({index: initialIndex, vehicle: initial})
  const animatedCurrentVehicle = useSharedValue(initial)

  const follow = useCallback(
    (index: number) => {
      const {vehicle: before} = current.current
      const vehicle = nextCurrentVehicle(before, vehicleAt(store.getState(), index))
      current.current = {index, vehicle}
      if (vehicle !== before) animatedCurrentVehicle.set(vehicle)
    },
    [animatedCurrentVehicle, store],
  )
  useEveryChange(
    state => vehicleAt(state, current.current.index),
    () => follow(current.current.index),
  )
  useAnimatedReaction(
    () => animatedCurrentIndex.get(),
    (index, before) => {
      if (index !== before) scheduleOnRN(follow, index)
    },
  )

  /** Reading the shared value instead would make the caller wait for the thread that draws. */
  const getCurrentVehicleId = useCallback(() => current.current.vehicle?.id, [])
  return {animatedCurrentVehicle, getCurrentVehicleId}
}

const vehicleAt = (state: RootState, index: number) =>
  getVehicleByVehicleId(state, {vehicleId: getSortedVehicleIdsList(state)[index]})
