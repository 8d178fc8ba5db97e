import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import {type ActionOf, success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  associateTripTag,
  bulkAssociateTripTag,
  bulkDeleteTrip,
  bulkDissociateTripTag,
  deleteTrip,
  dissociateTripTag,
  type TripToUntag,
} from '../trips/actions'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import {dissociate, fetchDays, fetchDaysForMultipleMonths} from './actions'
import {
  addTag,
  changeTagsOfTrip,
  findTripAt,
  listDays,
  type OpeningRow,
  putMonth,
  removeTag,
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
  /** The offset from UTC by which all days of a vehicle begin. A trip could be in no month if the next one began by
   * another offset. */
  utcOffsets: Readonly<Record<string, string>>
  /** When the stored answer for each month of a vehicle was requested. Answers to earlier requests are ignored. */
  askedAt: Readonly<Record<string, string>>
}

const forget = forgetVehicles<TripDaysState>(
  'data',
  'fetchedMonthIds',
  'initialValues',
  'utcOffsets',
)

export const tripDaysReducer: SliceReducer<TripDaysState> = createSlice({
  initialState: {
    data: null,
    fetchedMonthIds: {},
    initialValues: {},
    utcOffsets: {},
    askedAt: {},
    ...noRequests,
  },
  requests: [fetchDays, fetchDaysForMultipleMonths],
  cases: [
    on(success(fetchDays), (state, {data}, {meta}) => {
      const {vehicleId, monthId, label, utcOffset} = meta
      const offsetOfDays = state.utcOffsets[vehicleId] ?? utcOffset
      if (isOutdated(state, meta, [monthId]) || utcOffset !== offsetOfDays) return state
      const fetched = state.fetchedMonthIds[vehicleId] ?? []
      const known = state.data?.[vehicleId] ?? []
      const days = data.days ?? listDays(known, monthId)
      return storeRows(state, meta, {
        monthIds: [monthId],
        rows: putMonth(known, {id: monthId, label}, days),
        fetchedMonthIds: [...new Set([...fetched, monthId])].sort().reverse(),
        initialValues: {dayId: days[0]?.key, expandedDayIndex: 1},
      })
    }),
    on(success(fetchDaysForMultipleMonths), (state, {data}, {meta}) => {
      const {months, initialTripTime: tripTime} = meta
      const monthIds = months.map(({id}) => id)
      if (isOutdated(state, meta, monthIds)) return state
      const known = state.data?.[meta.vehicleId] ?? []
      const withDays = months
        .map((header, index) =>
          toMonthRows(header, data[index]?.data?.days ?? listDays(known, header.id)),
        )
        .filter(rows => rows.length > 0)
      const rows = withDays.flat()
      return storeRows(state, meta, {
        monthIds,
        rows,
        fetchedMonthIds: withDays.map(([header]) => header!.id),
        initialValues: tripTime ? {...findTripAt(rows, tripTime), tripTime} : {expandedDayIndex: 1},
      })
    }),
    onEach([deleteTrip, bulkDeleteTrip], (state, {vehicleId, tripId}) =>
      changeRows(state, vehicleId, rows => withoutTrips(rows, [tripId])),
    ),
    onEach([associateTripTag, bulkAssociateTripTag], (state, trip) =>
      changeTags(state, trip, addTag(trip.tripTag.id)),
    ),
    onEach([dissociateTripTag, bulkDissociateTripTag], (state, trip) =>
      changeTags(state, trip, removeTag(trip.tripTag.id)),
    ),
    on(dissociate, (state, {vehicleId}) => forget(state, [vehicleId])),
    whenVehiclesLeave(forget),
  ],
  resetOn: LOGGED_OUT,
})

type FetchMeta = Pick<ActionOf<typeof fetchDays>['meta'], 'timestamp' | 'utcOffset' | 'vehicleId'>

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
  {vehicleId, timestamp, utcOffset}: FetchMeta,
  next: AcceptedMonths,
): TripDaysState => ({
  ...state,
  data: {...state.data, [vehicleId]: keepIfEqual(state.data?.[vehicleId], next.rows)},
  fetchedMonthIds: {
    ...state.fetchedMonthIds,
    [vehicleId]: keepIfEqual(state.fetchedMonthIds[vehicleId], next.fetchedMonthIds),
  },
  initialValues: {[vehicleId]: next.initialValues, ...state.initialValues},
  utcOffsets: utcOffset ? {...state.utcOffsets, [vehicleId]: utcOffset} : state.utcOffsets,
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

const changeTags = (
  state: TripDaysState,
  {vehicleId, tripId}: TripToUntag,
  change: ReturnType<typeof addTag>,
) => changeRows(state, vehicleId, rows => changeTagsOfTrip(rows, tripId, change))
