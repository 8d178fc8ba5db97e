import {isIPad, useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'

const MARGINS = 30
/** Of a modal on an iPad. */
const IPAD_WIDTH = 350
/** On the largest phones. In a wider window a drag would be a long way. */
const MAX_WIDTH = 400

/** The width of an arc slider that has a screen's width to itself. */
export function useArcSliderWidth(): number {
  const {width} = useWindowDimensions()
  return isIPad() ? IPAD_WIDTH : Math.min(width - MARGINS, MAX_WIDTH)
}
