import {type ReactNode, useMemo, useRef, useState} from 'react'
import {useSharedValue} from 'react-native-reanimated'
import {useStore} from 'react-redux'

import type {PagerHandle} from '@/components/Pager/Pager'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useTextScale} from '@/platform/text/textHeight'
import type {RootState} from '@/state/rootReducer'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useEveryChange} from '@/state/useEveryChange'
import {useSelector} from '@/state/useSelector'
import {getSortedVehicleIdsList, getSortedVehiclesList} from '@/state/vehicles/selectors'

import {useFetchOnParking} from '../vehicleFetches'
import {cardGeometry} from './cardGeometry'
import {nextSwitcherVehicles} from './switcherVehicles'
import {useAnimatedFetchVehicleIsLoading} from './useAnimatedFetchVehicleIsLoading'
import {useCurrentCard} from './useCurrentCard'
import {useCurrentDeviceFetch} from './useCurrentDeviceFetch'
import {VehicleSwitcherCardsContext} from './VehicleSwitcherCardsContext'

export function VehicleSwitcherCardsProvider({children}: {children: ReactNode}) {
  const geometry = useCardGeometry()
  const {animatedCurrentIndex, animatedCurrentVehicle, animatedPosition, getCurrentVehicleId} =
    useCurrentCard(geometry.snapInterval)
  const animatedFetchVehicleIsLoading = useAnimatedFetchVehicleIsLoading(animatedCurrentVehicle)
  const animatedSortedVehiclesList = useSwitcherVehicles()
  useFetchOnParking(getCurrentVehicleId)
  useCurrentDeviceFetch(getCurrentVehicleId)

  const strip = useRef<PagerHandle>(null)
  const value = useMemo(
    () => ({
      ...geometry,
      animatedPosition,
      animatedCurrentIndex,
      animatedCurrentVehicle,
      animatedFetchVehicleIsLoading,
      animatedSortedVehiclesList,
      getCurrentVehicleId,
      strip,
    }),
    [
      animatedCurrentIndex,
      animatedCurrentVehicle,
      animatedFetchVehicleIsLoading,
      animatedPosition,
      animatedSortedVehiclesList,
      geometry,
      getCurrentVehicleId,
    ],
  )
  return <VehicleSwitcherCardsContext value={value}>{children}</VehicleSwitcherCardsContext>
}

function useCardGeometry() {
  const {width: windowWidth, height: windowHeight} = useWindowDimensions()
  const {bottom: bottomInset} = useSafeAreaInsets()
  const columns = useAvailableLayoutColumns()
  const vehicleCount = useSelector((state: RootState) => getSortedVehicleIdsList(state).length)
  const textScale = useTextScale()
  return useMemo(
    () => cardGeometry({windowWidth, windowHeight, bottomInset, columns, vehicleCount, textScale}),
    [windowWidth, windowHeight, bottomInset, columns, vehicleCount, textScale],
  )
}

function useSwitcherVehicles() {
  const store = useStore<RootState>()
  const [initial] = useState(() =>
    nextSwitcherVehicles([], getSortedVehiclesList(store.getState())),
  )
  const list = useRef(initial)
  const animatedSortedVehiclesList = useSharedValue(initial)
  useEveryChange(getSortedVehiclesList, vehicles => {
    const next = nextSwitcherVehicles(list.current, vehicles)
    if (next === list.current) return
    list.current = next
    animatedSortedVehiclesList.set(next)
  })
  return animatedSortedVehiclesList
}
