import {useAnimatedReaction, useSharedValue, withTiming} from 'react-native-reanimated'

import type {BottomSheetStack} from './bottomSheetStack'
import {SNAP} from './snapping'

type Place = 'closed' | 'covered' | 'onTop'

/** The visible part of a sheet: 0 while another sheet lies above it. Otherwise it would show behind a lower
 * one, and hide the map there. */
export function useShownPart({animatedStack}: BottomSheetStack, name: string) {
  const shownPart = useSharedValue(1)
  useAnimatedReaction(
    (): Place => {
      const names = animatedStack.get()
      if (!names.includes(name)) return 'closed'
      return names[names.length - 1] === name ? 'onTop' : 'covered'
    },
    (place, before) => {
      if (place === before || place === 'closed') return
      const isOpening = before !== 'covered' && place === 'onTop'
      const part = place === 'onTop' ? 1 : 0
      shownPart.set(isOpening ? part : withTiming(part, SNAP))
    },
  )
  return shownPart
}
