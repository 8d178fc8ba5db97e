import type {MapHandle} from './map.types'

/** The browser's map keeps its centre within any padding by itself. */
export const keepPlace = (_map: MapHandle) => {}
