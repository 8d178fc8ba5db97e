import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'

/** Whether the times of a trip need all the room that a small phone has. */
export const useIsNarrow = () => useWindowDimensions().width <= 360
