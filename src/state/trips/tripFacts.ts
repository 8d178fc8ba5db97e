import type {CondensedTrip} from '../tripDays/tripRows'
import type {Coordinate} from '../vehicles/vehicle'
import type {Trip} from './trip'

export interface TripPlace {
  address?: string
  coordinate?: Coordinate
  heading?: number
}

/** What the application shows about a trip, whether it is loaded or only listed. */
export interface TripFacts {
  startedAt?: string
  /** Absent while the trip is in progress. */
  endedAt?: string
  isInProgress: boolean
  /** The offset from UTC where the trip began. All times of the trip are shown with it. */
  utcOffset?: string
  miles?: number
  lastUpdated?: string
  start: TripPlace
  end: TripPlace
}

/** Takes each fact from the loaded trip if possible, else from the list of days, which is there earlier but
 * holds less. */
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
