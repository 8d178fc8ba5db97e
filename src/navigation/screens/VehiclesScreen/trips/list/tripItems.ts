import {
  type CondensedTrip,
  isMonthHeader,
  type MonthHeader,
  type TripDay,
  type TripRows,
} from '@/state/tripDays/tripRows'

/** A row of the list: the heading of a month or day, or a trip. */
export type TripItem =
  | {kind: 'month'; key: string; month: MonthHeader}
  | {kind: 'day'; key: string; day: TripDay}
  | {kind: 'trip'; key: string; trip: CondensedTrip; dayId: string}

export const toTripItems = (rows: TripRows): TripItem[] =>
  rows.flatMap((row): TripItem[] => {
    if (isMonthHeader(row)) return [{kind: 'month', key: row.id, month: row}]
    const trips = (row.trips ?? []).map(
      (trip): TripItem => ({kind: 'trip', key: trip._id, trip, dayId: row.key}),
    )
    return [{kind: 'day', key: row.key, day: row}, ...trips]
  })
