import {difference, partition, sumBy, takeWhile, union} from 'es-toolkit'

import {
  flag,
  latitude,
  list,
  longitude,
  moment,
  needed,
  number,
  or,
  type Read,
  record,
  text,
} from '../readers'

const TripEnd = record({
  timeStamp: needed(moment),
  /** The offset from UTC, such as "-0500". */
  timeZone: text,
  location: record({
    address: text,
    gps: record({lat: needed(latitude), lon: needed(longitude), heading: number}),
  }),
})

/** A trip as listed in its day. */
const CondensedTrip = record({
  _id: needed(text),
  vehicleId: needed(text),
  start: needed(TripEnd),
  /** Absent while the trip is in progress. */
  end: TripEnd,
  /** Miles. */
  speedMetrics: record({tripDistance: number}),
  tagIds: list(text),
  /** Ids of impact events; the last one is shown. */
  impactIds: list(text),
  bounds: record({
    minLat: needed(latitude),
    maxLat: needed(latitude),
    minLon: needed(longitude),
    maxLon: needed(longitude),
  }),
  lastUpdated: record({timeStamp: moment}),
})
export type CondensedTrip = Read<typeof CondensedTrip>

export const TripDay = record({
  key: needed(text),
  id: needed(text),
  date: needed(moment),
  /** Newest first. */
  trips: or(list(CondensedTrip), []),
  /** Miles. */
  distance: number,
  tagIds: list(text),
  hasImpactEvent: flag,
})
export type TripDay = Read<typeof TripDay>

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

export function listDays(rows: TripRows, monthId: string): readonly TripDay[] {
  const start = rows.findIndex(row => isMonthHeader(row) && row.id === monthId)
  const following = start < 0 ? [] : rows.slice(start + 1)
  return takeWhile(following, row => !isMonthHeader(row)) as TripDay[]
}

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

type ChangeTags = (tagIds: readonly string[]) => readonly string[]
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
