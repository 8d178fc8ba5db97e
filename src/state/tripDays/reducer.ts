import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import {
  type BatchResponseItem,
  type ResponsePayload,
  type StatusAction,
  success,
} from '../requests/actions'
import {changeEach} from '../requests/change'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  ASSOCIATE_TRIP_TAG,
  BULK_ASSOCIATE_TRIP_TAG,
  BULK_DELETE_TRIP,
  BULK_DISSOCIATE_TRIP_TAG,
  DELETE_TRIP,
  DISSOCIATE_TRIP_TAG,
  type TripToDelete,
  type TripToUntag,
} from '../trips/actions'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import {DISSOCIATE, FETCH_DAYS, FETCH_DAYS_FOR_MULTIPLE_MONTHS} from './actions'
import {
  addTag,
  changeTagsOfTrip,
  findTripAt,
  type MonthHeader,
  type OpeningRow,
  putMonth,
  removeTag,
  type TripDay,
  type TripRows,
  toMonthRows,
  withoutTrips,
} from './tripRows'

/** The row with which a vehicle's list opens. Set once. */
interface InitialTripValues extends Partial<OpeningRow> {
  expandedDayIndex: number
  tripTime?: string
}

export interface TripDaysState extends RequestState<Readonly<Record<string, TripRows>>> {
  /** By vehicle, newest first. A fetched month may have no days. */
  fetchedMonthIds: Readonly<Record<string, readonly string[]>>
  initialValues: Readonly<Record<string, InitialTripValues>>
  /** When the stored answer for each month of a vehicle was requested. Answers to earlier requests are ignored. */
  askedAt: Readonly<Record<string, string>>
}

interface DaysAnswer {
  days?: TripDay[]
}

const forget = forgetVehicles<TripDaysState>('data', 'fetchedMonthIds', 'initialValues')

export const tripDaysReducer: SliceReducer<TripDaysState> = createSlice({
  initialState: {
    data: null,
    fetchedMonthIds: {},
    initialValues: {},
    askedAt: {},
    ...noRequests,
  },
  requests: [FETCH_DAYS, FETCH_DAYS_FOR_MULTIPLE_MONTHS],
  cases: {
    [success(FETCH_DAYS)]: reduceDaysForSingleMonth,
    [success(FETCH_DAYS_FOR_MULTIPLE_MONTHS)]: reduceDaysForMultipleMonths,
    [DELETE_TRIP]: changeEach(deleteTrip),
    [BULK_DELETE_TRIP]: changeEach(deleteTrip),
    [ASSOCIATE_TRIP_TAG]: changeTags(addTag),
    [BULK_ASSOCIATE_TRIP_TAG]: changeTags(addTag),
    [DISSOCIATE_TRIP_TAG]: changeTags(removeTag),
    [BULK_DISSOCIATE_TRIP_TAG]: changeTags(removeTag),
    [DISSOCIATE]: (state, {vehicleId}: {vehicleId: string}) => forget(state, [vehicleId]),
    ...whenVehiclesLeave(forget),
  },
  resetOn: LOGGED_OUT,
})

interface FetchMeta {
  vehicleId: string
  timestamp: string
}

function reduceDaysForSingleMonth(
  state: TripDaysState,
  {data: {days}}: ResponsePayload<DaysAnswer>,
  {meta}: StatusAction<unknown, FetchMeta & {monthId: string; label: string}>,
) {
  const {vehicleId, monthId, label} = meta!
  if (!days || isOutdated(state, meta!, [monthId])) return state
  const fetched = state.fetchedMonthIds[vehicleId] ?? []
  return storeRows(state, meta!, {
    monthIds: [monthId],
    rows: putMonth(state.data?.[vehicleId] ?? [], {id: monthId, label}, days),
    fetchedMonthIds: [...new Set([...fetched, monthId])].sort().reverse(),
    initialValues: {dayId: days[0]?.key, expandedDayIndex: 1},
  })
}

function reduceDaysForMultipleMonths(
  state: TripDaysState,
  {data}: ResponsePayload<BatchResponseItem<DaysAnswer>[]>,
  {meta}: StatusAction<unknown, FetchMeta & {months: MonthHeader[]; initialTripTime?: string}>,
) {
  const {months, initialTripTime: tripTime} = meta!
  const monthIds = months.map(({id}) => id)
  if (isOutdated(state, meta!, monthIds)) return state
  const withDays = months
    .map((header, index) => toMonthRows(header, data[index]?.data?.days ?? []))
    .filter(rows => rows.length > 0)
  const rows = withDays.flat()
  return storeRows(state, meta!, {
    monthIds,
    rows,
    fetchedMonthIds: withDays.map(([header]) => header!.id),
    initialValues: tripTime ? {...findTripAt(rows, tripTime), tripTime} : {expandedDayIndex: 1},
  })
}

const keyOf = (vehicleId: string, monthId: string) => `${vehicleId}/${monthId}`

const isOutdated = (
  {askedAt}: TripDaysState,
  {timestamp, vehicleId}: FetchMeta,
  monthIds: readonly string[],
) => monthIds.some(monthId => timestamp < (askedAt[keyOf(vehicleId, monthId)] ?? ''))

interface AcceptedMonths {
  monthIds: readonly string[]
  rows: TripRows
  fetchedMonthIds: readonly string[]
  initialValues: InitialTripValues
}

const storeRows = (
  state: TripDaysState,
  {vehicleId, timestamp}: FetchMeta,
  next: AcceptedMonths,
): TripDaysState => ({
  ...state,
  data: {...state.data, [vehicleId]: keepIfEqual(state.data?.[vehicleId], next.rows)},
  fetchedMonthIds: {
    ...state.fetchedMonthIds,
    [vehicleId]: keepIfEqual(state.fetchedMonthIds[vehicleId], next.fetchedMonthIds),
  },
  initialValues: {[vehicleId]: next.initialValues, ...state.initialValues},
  askedAt: {
    ...state.askedAt,
    ...Object.fromEntries(next.monthIds.map(monthId => [keyOf(vehicleId, monthId), timestamp])),
  },
})

function changeRows(
  state: TripDaysState,
  vehicleId: string,
  change: (rows: TripRows) => TripRows,
): TripDaysState {
  const rows = state.data?.[vehicleId]
  return rows ? {...state, data: {...state.data, [vehicleId]: change(rows)}} : state
}

function deleteTrip(state: TripDaysState, {vehicleId, tripId}: TripToDelete) {
  return changeRows(state, vehicleId, rows => withoutTrips(rows, [tripId]))
}

function changeTags(toChange: typeof addTag) {
  return changeEach((state: TripDaysState, {vehicleId, tripId, tripTag}: TripToUntag) =>
    changeRows(state, vehicleId, rows => changeTagsOfTrip(rows, tripId, toChange(tripTag.id))),
  )
}
