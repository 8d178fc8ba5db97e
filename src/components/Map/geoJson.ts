import type {Coordinate} from './map.types'

/** The corners of an area as records have them, each once: there the last one repeats the first. */
export const toOutline = (
  ring: readonly (readonly [longitude: number, latitude: number])[],
): Coordinate[] => ring.slice(0, -1).map(([longitude, latitude]) => ({latitude, longitude}))
