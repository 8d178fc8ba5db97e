import {isIPad, useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'

const MARGINS = 60
/** Of a modal on an iPad, and of one in a wide browser window. */
const IPAD_WIDTH = 350
const CARD_WIDTH = 560

/** The width from which every part of the colour picker takes its size. */
export function useHsvPickerWidth(): number {
  const {width} = useWindowDimensions()
  return (isIPad() ? IPAD_WIDTH : Math.min(width, CARD_WIDTH)) - MARGINS
}
