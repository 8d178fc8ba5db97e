import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'

/** Whether the times of a trip need the full width of a small phone. */
export const useIsNarrow = () => useWindowDimensions().width <= 360
