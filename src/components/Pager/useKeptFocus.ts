import type {RefObject} from 'react'
import type {ViewInstance} from 'react-native'

/** A phone's screen reader finds the next page by itself. */
export const useKeptFocus = (_pager: RefObject<ViewInstance | null>, _currentIndex: number) => {}
