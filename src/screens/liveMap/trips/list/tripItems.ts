import {heightAt, type TextHeight} from '@/platform/text/textHeight'
import {
  type CondensedTrip,
  isMonthHeader,
  type MonthHeader,
  type TripDay,
  type TripRows,
} from '@/state/tripDays/tripRows'

export interface DayItem {
  kind: 'day'
  key: string
  day: TripDay
  isOpen: boolean
}

export interface TripItem {
  kind: 'trip'
  key: string
  trip: CondensedTrip
}

/** A row of the list: a month's heading, a day, or a trip below its open day. */
export type ListItem = {kind: 'month'; key: string; month: MonthHeader} | DayItem | TripItem

export const toListItems = (rows: TripRows, isOpen: (day: TripDay) => boolean): ListItem[] =>
  rows.flatMap((row): ListItem[] => {
    if (isMonthHeader(row)) return [{kind: 'month', key: row.id, month: row}]
    const day: DayItem = {kind: 'day', key: row.key, day: row, isOpen: isOpen(row)}
    if (!day.isOpen) return [day]
    const trips = (row.trips ?? []).map((trip): TripItem => ({kind: 'trip', key: trip._id, trip}))
    return [day, ...trips]
  })

export const rowHeights: Record<ListItem['kind'], TextHeight> = {
  month: {lines: 16, room: 24},
  day: {lines: 40, room: 20},
  trip: {lines: 20, room: 40},
}

/** The start of each row, followed by the end of the list. With these, the list can open at any row. */
export function toOffsets(items: readonly ListItem[], textScale: number): number[] {
  let end = 0
  return [0, ...items.map(({kind}) => (end += heightAt(textScale, rowHeights[kind])))]
}
