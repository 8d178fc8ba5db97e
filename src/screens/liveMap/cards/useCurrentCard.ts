import {useCallback, useLayoutEffect, useRef, useState} from 'react'
import {useAnimatedReaction, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {useStore} from 'react-redux'

import type {RootState} from '@/state/rootReducer'
import {useEveryChange} from '@/state/useEveryChange'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {useMapVehicleId} from '../selection'
import {nearestCard} from './cardGeometry'
import {nextCurrentVehicle} from './currentVehicle'

/** The current card follows the movement of the strip. Only its vehicle is passed to animations: copying all
 * vehicles for every report would cost more than the animations themselves. */
export function useCurrentCard(snapInterval: number) {
  const store = useStore<RootState>()
  const selectedVehicleId = useMapVehicleId()
  const [initial] = useState(() => {
    const state = store.getState()
    const vehicleIds = getSortedVehicleIdsList(state)
    const index = Math.max(0, vehicleIds.indexOf(selectedVehicleId ?? ''))
    const vehicle = nextCurrentVehicle(null, vehicleAt(state, index))
    return {index, vehicle, count: vehicleIds.length}
  })
  const current = useRef<Pick<typeof initial, 'index' | 'vehicle'>>(initial)
  const animatedCount = useSharedValue(initial.count)
  const animatedCurrentIndex = useSharedValue(initial.index)
  const animatedCurrentVehicle = useSharedValue(initial.vehicle)
  const animatedPosition = useSharedValue(initial.index * snapInterval)

  const follow = useCallback(
    (index: number) => {
      const {vehicle: before} = current.current
      const vehicle = nextCurrentVehicle(before, vehicleAt(store.getState(), index))
      current.current = {index, vehicle}
      if (vehicle !== before) animatedCurrentVehicle.set(vehicle)
    },
    [animatedCurrentVehicle, store],
  )
  // In a window of another size, the strip gets its place together with the width of its cards. In between, another
  // card would be the nearest, and the map would go to its vehicle.
  const animatedInterval = useSharedValue(snapInterval)
  useLayoutEffect(() => {
    animatedInterval.set(snapInterval)
    animatedPosition.set(current.current.index * snapInterval)
  }, [animatedInterval, animatedPosition, snapInterval])
  useAnimatedReaction(
    () => nearestCard(animatedPosition.get(), animatedInterval.get(), animatedCount.get()),
    index => {
      if (index === animatedCurrentIndex.get()) return
      animatedCurrentIndex.set(index)
      scheduleOnRN(follow, index)
    },
  )

  // When the order of vehicles changes, the user keeps his vehicle. This has to happen before the next look at
  // the store, which would take the vehicle at the old position for the current one.
  useEveryChange(getSortedVehicleIdsList, vehicleIds => {
    animatedCount.set(vehicleIds.length)
    const {index: before, vehicle} = current.current
    const index = vehicleIds.indexOf(vehicle?.id ?? '')
    if (index < 0 || index === before) return
    current.current = {index, vehicle}
    animatedCurrentIndex.set(index)
    animatedPosition.set(index * snapInterval)
  })
  useEveryChange(
    state => vehicleAt(state, current.current.index),
    () => follow(current.current.index),
  )

  /** Reading the shared value would make the caller wait for the rendering thread. */
  const getCurrentVehicleId = useCallback(() => current.current.vehicle?.id, [])
  return {animatedCurrentIndex, animatedCurrentVehicle, animatedPosition, getCurrentVehicleId}
}

const vehicleAt = (state: RootState, index: number) =>
  getVehicleByVehicleId(state, {vehicleId: getSortedVehicleIdsList(state)[index]})
