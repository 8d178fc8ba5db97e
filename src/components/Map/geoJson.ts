import type {Coordinate} from './map.types'

type Position = readonly [longitude: number, latitude: number]

export const toCoordinate = ([longitude, latitude]: Position): Coordinate => ({latitude, longitude})

/** The corners of an area. The service repeats the first one at the end. */
export const toOutline = (ring: readonly Position[]) => ring.slice(0, -1).map(toCoordinate)
