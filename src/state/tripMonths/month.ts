import {now} from '@/platform/clock/clock'
import {formatDate} from '@/platform/dates/dates'

/** A month in which a vehicle has trips. */
export interface TripMonth {
  id: string
  label: string
  year: number
  /** 1 to 12. */
  month: number
  vehicleId: string
}

/** Sorting these ids as texts sorts the months by time. */
export const buildMonthId = (year: number, month: number) =>
  `${year}${String(month).padStart(2, '0')}`

export const parseMonthId = (monthId: string) => ({
  year: Number(monthId.slice(0, 4)),
  month: Number(monthId.slice(4)),
})

/** Such as "March 2024", like the labels of the service. */
export const buildMonthLabel = (year: number, month: number) =>
  formatDate(Date.UTC(year, month - 1), 'longMonthAndYear', '+00:00')

/** The offset from UTC by which days and months begin: the vehicle's, or the phone's while that is unknown. */
export const toReferenceFrame = (utcOffset: string | undefined) =>
  utcOffset ?? formatDate(now(), 'offset')
