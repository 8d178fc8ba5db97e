import type {CondensedTrip} from '../tripDays/tripRows'
import type {Coordinate} from '../vehicles/vehicle'
import type {Trip} from './trip'

export interface TripPlace {
  address?: string
  coordinate?: Coordinate
  heading?: number
}

/** What is to be told of a trip, whichever record has it. */
export interface TripFacts {
  startedAt?: string
  /** Absent while the trip is in progress. */
  endedAt?: string
  isInProgress: boolean
  /** At the place where the trip began. All its times are told by that clock. */
  utcOffset?: string
  miles?: number
  lastUpdated?: string
  start: TripPlace
  end: TripPlace
}

/** Takes each fact from the whole trip if that has it, else from the list of days, which knows less but is there
 * before. */
export function readTrip(trip: Trip | undefined, listed: CondensedTrip | undefined): TripFacts {
  const {summary} = trip ?? {}
  const startedAt = trip?.start.timestamp ?? listed?.start.timeStamp
  const endedAt = trip?.end?.timestamp ?? listed?.end?.timeStamp
  return {
    startedAt,
    endedAt,
    isInProgress: startedAt !== undefined && endedAt === undefined,
    utcOffset: trip?.start.utcOffset ?? listed?.start.timeZone,
    miles: trip?.speedMetrics?.tripDistance ?? listed?.speedMetrics?.tripDistance,
    lastUpdated: trip?.lastUpdated ?? listed?.lastUpdated?.timeStamp,
    start: readPlace(
      {
        address: trip?.start.address,
        coordinate: summary?.startCoordinate,
        heading: summary?.startHeading,
      },
      listed?.start.location,
    ),
    end: readPlace(
      {
        address: trip?.end?.address,
        coordinate: summary?.endCoordinate,
        heading: summary?.endHeading,
      },
      listed?.end?.location,
    ),
  }
}

const readPlace = (
  {address, coordinate, heading}: TripPlace,
  listed: CondensedTrip['start']['location'],
): TripPlace => ({
  address: address ?? listed?.address,
  coordinate: coordinate ?? (listed?.gps && {latitude: listed.gps.lat, longitude: listed.gps.lon}),
  heading: heading ?? listed?.gps?.heading,
})
