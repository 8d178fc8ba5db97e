import {Platform} from 'react-native'

import {isWindowLow} from './useIsWindowLow'
import {isIPad, useWindowDimensions} from './WindowDimensionsProvider'

/** Phones are used upright. Other windows can have any shape. */
const hasAnyShape = () => isIPad() || Platform.OS === 'web'

interface Size {
  width: number
  height: number
}

/** 2 if a list fits beside what it opens, else 1. In a low window, a narrow map beside the list is better than
 * none above it. */
const columnsIn = ({height, width}: Size) =>
  width >= 800 || (isWindowLow(height) && width >= 560) ? 2 : 1

export const useAvailableLayoutColumns = () => {
  const window = useWindowDimensions()
  return hasAnyShape() ? columnsIn(window) : 1
}
