import type {RefObject} from 'react'
import {useAnimatedReaction, useDerivedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {keepPlace} from '@/components/Map/keepPlace'
import type {AnimatedMapProps, MapHandle} from '@/components/Map/map.types'
import {isAndroid} from '@/platform/device/operatingSystem'

import {detailsSheet} from './sheetOfDetails'

/** Keeps what the map shows clear of the sheet with the details, unless that is pulled over the whole map. */
export function useRoomForSheet(map: RefObject<MapHandle | null>) {
  const {animatedSnapPosition, hasPresented, snapPoints} = detailsSheet.useSheet()
  const animatedBottomMapPadding = useDerivedValue(() => {
    const [, middle = 0] = snapPoints.get()
    // What the map shows at first is already where it can be seen once the sheet has come up.
    return hasPresented.get() ? Math.min(middle, animatedSnapPosition.get()) : middle
  })

  const keep = () => {
    if (map.current) void keepPlace(map.current)
  }
  const isNeeded = isAndroid()
  useAnimatedReaction(
    () => animatedBottomMapPadding.get(),
    (padding, before) => {
      if (isNeeded && before !== null && padding !== before) scheduleOnRN(keep)
    },
  )
  return useDerivedValue(
    (): AnimatedMapProps => ({
      mapPadding: {top: 0, right: 0, bottom: animatedBottomMapPadding.get(), left: 0},
    }),
  )
}
