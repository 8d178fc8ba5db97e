import {isIPad, useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'

const MARGINS = 30
/** The width in a modal on an iPad. */
const IPAD_WIDTH = 350
/** The width on the largest phones. In a wider window, drags would be too long. */
const MAX_WIDTH = 400

/** The width of an arc slider that fills the width of a screen. */
export function useArcSliderWidth(): number {
  const {width} = useWindowDimensions()
  return Math.min(width - MARGINS, isIPad() ? IPAD_WIDTH : MAX_WIDTH)
}
