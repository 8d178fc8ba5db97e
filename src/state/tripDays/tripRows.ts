import {difference, partition, sumBy, union} from 'es-toolkit'

/** A trip as listed in its day. */
export interface CondensedTrip {
  _id: string
  vehicleId: string
  start: TripEnd
  /** Absent while the trip is in progress. */
  end?: TripEnd
  /** Miles. */
  speedMetrics?: {tripDistance?: number}
  tagIds?: string[]
  /** Ids of impact events; the last one is shown. */
  impactIds?: string[]
  bounds?: {minLat: number; maxLat: number; minLon: number; maxLon: number}
  lastUpdated?: {timeStamp: string}
}

interface TripEnd {
  timeStamp: string
  /** The offset from UTC, such as "-0500". */
  timeZone: string
  location?: {address?: string; gps?: {lat: number; lon: number; heading: number}}
}

export interface TripDay {
  key: string
  id: string
  date: string
  /** Newest first. */
  trips?: CondensedTrip[]
  /** Miles. */
  distance?: number
  tagIds?: string[]
  hasImpactEvent?: boolean
}

/** The row above the days of a month. */
export interface MonthHeader {
  id: string
  label: string
}

type TripRow = MonthHeader | TripDay
export type TripRows = readonly TripRow[]

export const isMonthHeader = (row: TripRow): row is MonthHeader => 'label' in row

export const toMonthRows = (header: MonthHeader, days: readonly TripDay[]): TripRows =>
  days.length === 0 ? [] : [header, ...days]

/** Replaces a month, or inserts it in its place, newest first. */
export function putMonth(rows: TripRows, header: MonthHeader, days: readonly TripDay[]): TripRows {
  const startOf = (isWanted: (month: MonthHeader) => boolean) => {
    const start = rows.findIndex(row => isMonthHeader(row) && isWanted(row))
    return start < 0 ? rows.length : start
  }
  return [
    ...rows.slice(
      0,
      startOf(({id}) => id <= header.id),
    ),
    ...toMonthRows(header, days),
    ...rows.slice(startOf(({id}) => id < header.id)),
  ]
}

export interface OpeningRow {
  dayId: string | null
  tripId: string | null
  /** The index of the day's row; the number of rows if there is no such trip. */
  expandedDayIndex: number
}

/** Finds the trip at a time: the newest one that had started by then. */
export function findTripAt(rows: TripRows, time: string): OpeningRow {
  const latest = Date.parse(time)
  for (const [index, row] of rows.entries()) {
    const trips = isMonthHeader(row) ? [] : (row.trips ?? [])
    const trip = trips.find(({start}) => Date.parse(start.timeStamp) <= latest)
    if (trip) return {dayId: (row as TripDay).key, tripId: trip._id, expandedDayIndex: index}
  }
  return {dayId: null, tripId: null, expandedDayIndex: rows.length}
}

/** Removes trips, and then days without trips and months without days. */
export function withoutTrips(rows: TripRows, tripIds: readonly string[]): TripRows {
  return rows
    .map(row => {
      if (isMonthHeader(row) || !row.trips?.some(({_id}) => tripIds.includes(_id))) return row
      const [gone, trips] = partition(row.trips, ({_id}) => tripIds.includes(_id))
      return {
        ...row,
        trips,
        distance:
          row.distance && row.distance - sumBy(gone, trip => trip.speedMetrics?.tripDistance ?? 0),
        hasImpactEvent: trips.some(({impactIds}) => impactIds?.length),
      }
    })
    .filter(row => isMonthHeader(row) || row.trips?.length)
    .filter((row, index, remaining) => {
      const next = remaining[index + 1]
      return !isMonthHeader(row) || (next && !isMonthHeader(next))
    })
}

type ChangeTags = (tagIds: string[]) => string[]
export const addTag =
  (tagId: string): ChangeTags =>
  tagIds =>
    union(tagIds, [tagId])
export const removeTag =
  (tagId: string): ChangeTags =>
  tagIds =>
    difference(tagIds, [tagId])

export const changeTagsOfTrip = (
  rows: TripRows,
  tripId: string,
  changeTags: ChangeTags,
): TripRows =>
  rows.map(row => {
    if (isMonthHeader(row) || !row.trips?.some(({_id}) => _id === tripId)) return row
    return {
      ...row,
      trips: row.trips.map(trip =>
        trip._id === tripId ? {...trip, tagIds: changeTags(trip.tagIds ?? [])} : trip,
      ),
    }
  })
