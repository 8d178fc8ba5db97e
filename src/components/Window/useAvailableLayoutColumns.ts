import {Platform} from 'react-native'

import {isWindowLow} from './useIsWindowLow'
import {isIPad, useWindowDimensions} from './WindowDimensionsProvider'

/** Phones are used upright. Every other window can be of any shape. */
const hasAnyShape = () => isIPad() || Platform.OS === 'web'

interface Size {
  width: number
  height: number
}

/** 2 where a list fits beside what it opens, else 1. In a low window it would leave no room above it, so that there
 * a narrow map is better than none. */
const columnsIn = ({height, width}: Size) =>
  width >= 800 || (isWindowLow(height) && width >= 560) ? 2 : 1

export const useAvailableLayoutColumns = () => {
  const window = useWindowDimensions()
  return hasAnyShape() ? columnsIn(window) : 1
}
