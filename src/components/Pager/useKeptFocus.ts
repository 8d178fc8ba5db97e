import type {RefObject} from 'react'
import type {View} from 'react-native'

/** A phone's screen reader finds the next page by itself. */
export const useKeptFocus = (_pager: RefObject<View | null>, _currentIndex: number) => {}
