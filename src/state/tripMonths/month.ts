import {DateTime} from 'luxon'

/** A month in which a vehicle has trips. */
export interface TripMonth {
  id: string
  label: string
  year: number
  /** 1 to 12. */
  month: number
  vehicleId: string
}

/** Compared as texts, the ids of months are in the order of time. */
export const buildMonthId = (year: number, month: number) =>
  `${year}${String(month).padStart(2, '0')}`

export const parseMonthId = (monthId: string) => ({
  year: Number(monthId.slice(0, 4)),
  month: Number(monthId.slice(4)),
})

/** Such as "March 2024", as the service calls it. */
export const buildMonthLabel = (year: number, month: number) =>
  DateTime.utc(year, month).setLocale('en').toFormat('MMMM yyyy')

const phoneOffset = DateTime.now().toFormat('ZZZ')

/** Days and months are cut by the clock at the vehicle; while that is not known, by the phone's. */
export const toReferenceFrame = (utcOffset: string | undefined) => utcOffset ?? phoneOffset
