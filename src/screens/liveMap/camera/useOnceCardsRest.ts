import {useRef} from 'react'
import {useAnimatedReaction, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {useVehicleSwitcherCardsBottomSheetContext} from '../cards/cardsSheet'
import {useMapCamera} from '../map/VehiclesMapViewContext'

/** Returns a function that runs an action once the sheet of the cards has come to rest. The action is dropped if
 * the user has wished for another view by then, or if another sheet covers the cards. */
export function useOnceCardsRest() {
  const {animatedIsSnapping, isOnTop} = useVehicleSwitcherCardsBottomSheetContext()
  const {wish} = useMapCamera()
  const waiting = useRef<() => void>(undefined)
  const animatedIsWaiting = useSharedValue(false)
  const act = useLatestCallback(() => waiting.current?.())
  useAnimatedReaction(
    () => animatedIsWaiting.get() && !animatedIsSnapping.get(),
    isDue => {
      if (!isDue) return
      animatedIsWaiting.set(false)
      scheduleOnRN(act)
    },
  )
  return (action: () => void) => {
    const isWanted = wish()
    waiting.current = () => {
      if (isWanted() && isOnTop.get()) action()
    }
    animatedIsWaiting.set(true)
  }
}
