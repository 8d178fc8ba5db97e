import type {RefObject} from 'react'
import {useAnimatedReaction, useDerivedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

import {applyPadding} from '@/components/Map/applyPadding'
import type {AnimatedMapProps, MapHandle} from '@/components/Map/map.types'
import {isAndroid} from '@/platform/device/operatingSystem'

import {detailsSheet} from './sheetOfDetails'

/** Keeps the visible part of the map clear of the details sheet, unless that covers the whole map. */
export function useRoomForSheet(map: RefObject<MapHandle | null>) {
  const {animatedSnapPosition, hasPresented, snapPoints} = detailsSheet.useSheet()
  const animatedBottomMapPadding = useDerivedValue(() => {
    const [, middle = 0] = snapPoints.get()
    // The initial view already leaves room for the sheet, which opens later.
    return hasPresented.get() ? Math.min(middle, animatedSnapPosition.get()) : middle
  })

  const keep = () => {
    if (map.current) void applyPadding(map.current)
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
