import {useWindowDimensions} from './WindowDimensionsProvider'

/** As on a phone held sideways, where there is more room beside something than below it. */
export const isWindowLow = (height: number) => height < 500

export const useIsWindowLow = () => isWindowLow(useWindowDimensions().height)
