import {isIPad, useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'

const MARGINS = 60
/** Of the whole picker on an iPad, and in any other window in which a phone's would be too high. */
const WIDE_WINDOW_WIDTH = 350
const WIDEST_PHONE = 560

/** The width from which every part of the colour picker takes its size. */
export function useHsvPickerWidth(): number {
  const {width} = useWindowDimensions()
  return (isIPad() || width > WIDEST_PHONE ? WIDE_WINDOW_WIDTH : width) - MARGINS
}
