import type {RefObject} from 'react'
import type {View} from 'react-native'

/** Phones have neither. */
export const useMouseAndKeys = (
  _pager: RefObject<View | null>,
  _turn: (pages: 1 | -1) => void,
) => {}
