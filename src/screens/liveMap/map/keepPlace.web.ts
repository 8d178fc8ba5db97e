import type {MapHandle} from '@/components/Map/map.types'

/** The browser's map keeps its centre within any padding by itself. */
export const keepPlace = (_map: MapHandle) => {}
