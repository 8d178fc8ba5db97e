import type {MapHandle} from './map.types'

/** The browser's map applies a new padding by itself. */
export const applyPadding = (_map: MapHandle) => {}
