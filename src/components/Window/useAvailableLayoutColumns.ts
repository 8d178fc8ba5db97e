import {isIPad, useWindowDimensions} from './WindowDimensionsProvider'

/** 2 where a list fits beside what it opens, else 1. */
export const useAvailableLayoutColumns = () => {
  const {width} = useWindowDimensions()
  return isIPad() && width >= 800 ? 2 : 1
}
