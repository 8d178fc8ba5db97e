import {list, needed, number, record, text} from '../readers'
import {createAction} from '../requests/actions'
import {path} from '../requests/path'
import {toReferenceFrame} from './month'

interface MonthsToFetch {
  vehicleId: string
  /** The vehicle's offset from UTC. */
  utcOffset?: string
  requestTaskIdentifier?: string
}

const monthsWithTrips = record({
  months: list(record({month: needed(number), year: needed(number), label: text})),
})

export const FETCH_MONTHS = 'tripMonths/FETCH_MONTHS'
export const fetchMonths = createAction(
  FETCH_MONTHS,
  ({vehicleId, utcOffset}: MonthsToFetch) => ({
    request: {
      url: path`/vehicles/${vehicleId}/tripLegs/months`,
      params: {referenceFrame: toReferenceFrame(utcOffset)},
      answer: monthsWithTrips,
    },
  }),
  ({vehicleId, requestTaskIdentifier}) => ({
    vehicleId,
    requestTaskIdentifier,
    requestTaskStrategy: 'takeEvery' as const,
  }),
)

export const DISSOCIATE = 'tripMonths/DISSOCIATE'
/** Removes the months of a vehicle from the store. */
export const dissociate = createAction<{vehicleId: string}>(DISSOCIATE)
