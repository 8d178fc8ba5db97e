import {createContext, useContext, useEffect} from 'react'
import type {PanGesture} from 'react-native-gesture-handler'
import type {SharedValue} from 'react-native-reanimated'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {BottomSheet} from './bottomSheet.types'

/** What the content of a sheet shares with it. */
interface SheetInside {
  sheet: BottomSheet
  /** Moves the sheet. */
  pan: PanGesture
  /** A finger is on a list, which may want the movement for itself. */
  isOnList: SharedValue<boolean>
  /** How far that list is scrolled. */
  listOffset: SharedValue<number>
}

export const SheetInsideContext = createContext<SheetInside | null>(null)

export function useSheetInside() {
  const inside = useContext(SheetInsideContext)
  if (!inside) throw new Error('There is no sheet around the component')
  return inside
}

/** A list that takes the place of another one has not been scrolled as far. */
export function useListOffset(initialOffset = 0) {
  const {listOffset} = useSheetInside()
  const begin = useLatestCallback(() => listOffset.set(initialOffset))
  useEffect(() => begin(), [begin])
}
