import {isIPad, useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'

const MARGINS = 60
/** The width of the picker on an iPad, and in other windows in which a full-width picker would be too high. */
const WIDE_WINDOW_WIDTH = 350
const WIDEST_PHONE = 560

/** The width of the colour picker, from which its parts take their size. */
export function useColorPickerWidth(): number {
  const {width} = useWindowDimensions()
  return (isIPad() || width > WIDEST_PHONE ? WIDE_WINDOW_WIDTH : width) - MARGINS
}
