import type {RefObject} from 'react'
import type {View} from 'react-native'

/** A phone's screen reader looks for the next page itself. */
export const useKeptFocus = (_pager: RefObject<View | null>, _currentIndex: number) => {}
