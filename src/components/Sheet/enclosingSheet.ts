import {createContext, useContext, useEffect} from 'react'
import type {LegacyPanGesture} from 'react-native-gesture-handler'
import type {SharedValue} from 'react-native-reanimated'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import type {BottomSheet} from './bottomSheet.types'

/** What a sheet provides to its content. */
interface EnclosingSheet {
  sheet: BottomSheet
  /** The gesture that moves the sheet. */
  pan: LegacyPanGesture
  /** Whether a finger is on a list, which may need the movement itself. */
  isOnList: SharedValue<boolean>
  /** The scroll position of that list. */
  listOffset: SharedValue<number>
}

export const EnclosingSheetContext = createContext<EnclosingSheet | null>(null)

export function useEnclosingSheet() {
  const inside = useContext(EnclosingSheetContext)
  if (!inside) throw new Error('There is no sheet around the component')
  return inside
}

/** Sets the scroll position when a list replaces another one. */
export function useListOffset(initialOffset = 0) {
  const {listOffset} = useEnclosingSheet()
  const begin = useLatestCallback(() => listOffset.set(initialOffset))
  useEffect(() => begin(), [begin])
}
