import type {Units} from '../service/units'
import type {Iso, Offset, RoutePoint} from '../types'

/** Something that happened on a trip, and that a user was told. */
export type News = {
  source: 'drive' | 'geo'
  type: string
  title: string
  timestamp: Iso
  /** The figures in the units of whoever reads it, and where it happened. */
  text: (units: Units) => string
  /** The geo-zone or curfew that it is about. */
  fenceId?: string
  impactId?: string
}

/** A trip as the service stores it. All answers are calculated from the points. */
export type TripRecord = {
  _id: string
  vehicleId: string
  /** At least one, oldest first. */
  points: [RoutePoint, ...RoutePoint[]]
  miles: number
  start: {address: string; utcOffset: Offset; odometer: number}
  /** Absent while the trip is in progress. */
  end?: {timestamp: Iso; address: string}
  lastUpdated: Iso
  tagIds: string[]
  impactIds: string[]
  news: (News & {userId: string})[]
  /** How many of the points the news take into account. */
  pointsTold: number
  /** Old devices left out the frame of a trip, or its length. */
  lacks?: 'bounds' | 'distance'
}

export const lastPoint = ({points}: TripRecord): RoutePoint => points.at(-1) ?? points[0]
