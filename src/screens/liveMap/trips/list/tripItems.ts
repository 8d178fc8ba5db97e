import {PixelRatio} from 'react-native'

import {MAX_FONT_SCALE} from '@/platform/text/PlatformText'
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

/** So many rows have room above a trip when the sheet is half open. */
const ROWS_ABOVE = 3

/** The row at the top of a list that opens on a trip: its day, unless that would push the trip out of sight. */
export function findOpeningIndex(items: readonly TripItem[], tripId: string | null | undefined) {
  const index = items.findIndex(({key}) => key === tripId)
  const day = items.findLastIndex(({kind}, place) => kind === 'day' && place < index)
  return Math.max(0, day, index - ROWS_ABOVE)
}

/** Of the lines of text in a row, and of the room around them. */
const heights: Record<TripItem['kind'], {lines: number; room: number}> = {
  month: {lines: 16, room: 20},
  day: {lines: 20, room: 24},
  trip: {lines: 40, room: 26},
}

/** Where each row begins, and at last where the list ends. So the list can open at any of them. */
export function toOffsets(items: readonly TripItem[]): number[] {
  const textScale = Math.min(PixelRatio.getFontScale(), MAX_FONT_SCALE)
  let end = 0
  const ends = items.map(({kind}) => {
    const {lines, room} = heights[kind]
    end += lines * textScale + room
    return end
  })
  return [0, ...ends]
}
