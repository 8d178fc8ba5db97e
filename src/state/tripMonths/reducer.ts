import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import {type ResponsePayload, type StatusAction, success} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import {DISSOCIATE, FETCH_MONTHS} from './actions'
import {buildMonthId, type TripMonth} from './month'

interface TripMonthsState extends RequestState<Readonly<Record<string, readonly TripMonth[]>>> {
  /** When the stored answer was requested. Answers to earlier requests are ignored. */
  dataLastFetched: string | null
}

interface MonthsAnswer {
  months?: {month: number; year: number; label: string}[]
}

const forget = forgetVehicles<TripMonthsState>('data')

export const tripMonthsReducer: SliceReducer<TripMonthsState> = createSlice({
  initialState: {data: null, dataLastFetched: null, ...noRequests},
  requests: [FETCH_MONTHS],
  cases: {
    [success(FETCH_MONTHS)]: storeMonths,
    [DISSOCIATE]: (state, {vehicleId}: {vehicleId: string}) => forget(state, [vehicleId]),
    ...whenVehiclesLeave(forget),
  },
  resetOn: LOGGED_OUT,
})

function storeMonths(
  state: TripMonthsState,
  {data: {months}}: ResponsePayload<MonthsAnswer>,
  {meta}: StatusAction<unknown, {vehicleId: string; timestamp: string}>,
): TripMonthsState {
  const {vehicleId, timestamp} = meta!
  if (!months || timestamp < (state.dataLastFetched ?? '')) return state
  const shaped = months.map(({month, year, label}) => ({
    id: buildMonthId(year, month),
    label,
    year,
    month,
    vehicleId,
  }))
  return {
    ...state,
    data: {...state.data, [vehicleId]: keepIfEqual(state.data?.[vehicleId], shaped)},
    dataLastFetched: timestamp,
  }
}
