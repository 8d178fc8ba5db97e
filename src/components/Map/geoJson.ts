import type {Coordinate} from './map.types'

type Position = readonly [longitude: number, latitude: number]

export const toCoordinate = ([longitude, latitude]: Position): Coordinate => ({latitude, longitude})

/** The corners of an area, each once: a record ends with the first one again. */
export const toOutline = (ring: readonly Position[]) => ring.slice(0, -1).map(toCoordinate)
