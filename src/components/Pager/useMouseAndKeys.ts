import type {RefObject} from 'react'
import type {ViewInstance} from 'react-native'

/** Phones have neither a mouse nor a keyboard. */
export const useMouseAndKeys = (
  _pager: RefObject<ViewInstance | null>,
  _turn: (pages: 1 | -1) => void,
) => {}
