import {type SharedValue, useAnimatedReaction} from 'react-native-reanimated'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useApplicationState} from '@/platform/appState/useApplicationState'

import {useVehiclesMapViewContext} from './VehiclesMapViewContext'

interface SheetPadding {
  animatedTopMapPadding: SharedValue<number>
  animatedBottomMapPadding: SharedValue<number>
  animatedLeftMapPadding: SharedValue<number>
  /** Of several sheets, only the one in front sets the padding. */
  isOnTop: BottomSheet['isOnTop']
}

/** Sets the map's padding for the part that the calling sheet covers. */
export function useMapPadding({
  animatedTopMapPadding,
  animatedBottomMapPadding,
  animatedLeftMapPadding,
  isOnTop,
}: SheetPadding) {
  const {animatedMapPadding} = useVehiclesMapViewContext()
  const isActive = useApplicationState() === 'active'
  useAnimatedReaction(
    () =>
      isActive && isOnTop.get()
        ? {
            top: animatedTopMapPadding.get(),
            bottom: animatedBottomMapPadding.get(),
            left: animatedLeftMapPadding.get(),
          }
        : null,
    padding => {
      if (padding) animatedMapPadding.set({...animatedMapPadding.get(), ...padding})
    },
    [isActive],
  )
}
