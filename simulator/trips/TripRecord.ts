import type {Iso, Offset, RoutePoint} from '../types'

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
  /** Old devices left out the frame of a trip, or its length. */
  lacks?: 'bounds' | 'distance'
}

export const lastPoint = ({points}: TripRecord): RoutePoint => points.at(-1) ?? points[0]
