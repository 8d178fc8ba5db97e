import {list, record} from '../readers'
import {createAction} from '../requests/actions'
import {inOneBatch} from '../requests/batch'
import {path} from '../requests/path'
import {buildMonthId, type TripMonth, toReferenceFrame} from '../tripMonths/month'
import {TripDay} from './tripRows'

interface FetchOptions {
  vehicleId: string
  /** The offset from UTC by which days and months begin: `selectUtcOffsetOfDays`. */
  utcOffset?: string
  requestTaskIdentifier?: string
}

type Month = Pick<TripMonth, 'year' | 'month' | 'label'>

// The service counts these months from 0.
const daysUrl = (vehicleId: string, {year, month}: Month) =>
  path`/vehicles/${vehicleId}/drive/aggregated/${year}/${month - 1}`

const daysQuery = (utcOffset: string | undefined) => ({
  referenceFrame: toReferenceFrame(utcOffset),
  condensedTrips: true,
})

const daysOfMonth = record({days: list(TripDay)})

export const FETCH_DAYS = 'tripDays/FETCH_DAYS'
export const fetchDays = createAction(
  FETCH_DAYS,
  ({vehicleId, utcOffset, ...month}: Month & FetchOptions) => ({
    request: {url: daysUrl(vehicleId, month), params: daysQuery(utcOffset), answer: daysOfMonth},
  }),
  ({vehicleId, year, month, label, utcOffset, requestTaskIdentifier}) => ({
    vehicleId,
    utcOffset,
    monthId: buildMonthId(year, month),
    label,
    requestTaskIdentifier,
    requestTaskStrategy: 'takeEvery' as const,
  }),
)

interface MonthsToFetch extends FetchOptions {
  /** Newest first. */
  months: readonly Month[]
  /** The list opens with the trip of this time expanded. */
  initialTripTime?: string
}

export const FETCH_DAYS_FOR_MULTIPLE_MONTHS = 'tripDays/FETCH_DAYS_FOR_MULTIPLE_MONTHS'
/** Replaces all stored days of the vehicle. */
export const fetchDaysForMultipleMonths = createAction(
  FETCH_DAYS_FOR_MULTIPLE_MONTHS,
  ({vehicleId, utcOffset, months}: MonthsToFetch) => ({
    request: inOneBatch(months.map(month => fetchDays({vehicleId, utcOffset, ...month}))),
  }),
  ({vehicleId, months, utcOffset, initialTripTime, requestTaskIdentifier}) => ({
    vehicleId,
    utcOffset,
    months: months.map(({year, month, label}) => ({id: buildMonthId(year, month), label})),
    initialTripTime,
    requestTaskIdentifier,
    requestTaskStrategy: 'takeEvery' as const,
  }),
)

export const DISSOCIATE = 'tripDays/DISSOCIATE'
/** Removes the days of a vehicle from the store. */
export const dissociate = createAction<{vehicleId: string}>(DISSOCIATE)
