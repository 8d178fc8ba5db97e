import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import {success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import {dissociate, fetchMonths} from './actions'
import {buildMonthId, buildMonthLabel, type TripMonth} from './month'

interface TripMonthsState extends RequestState<Readonly<Record<string, readonly TripMonth[]>>> {
  /** When the stored answer was requested. Answers to earlier requests are ignored. */
  dataLastFetched: string | null
}

const forget = forgetVehicles<TripMonthsState>('data')

export const tripMonthsReducer: SliceReducer<TripMonthsState> = createSlice({
  initialState: {data: null, dataLastFetched: null, ...noRequests},
  requests: [fetchMonths],
  cases: [
    on(success(fetchMonths), (state, {data: {months}}, {meta: {vehicleId, timestamp}}) => {
      if (timestamp < (state.dataLastFetched ?? '')) return state
      const known = state.data?.[vehicleId]
      const shaped = months?.map(({month, year, label = buildMonthLabel(year, month)}) => ({
        id: buildMonthId(year, month),
        label,
        year,
        month,
        vehicleId,
      }))
      return {
        ...state,
        data: {...state.data, [vehicleId]: keepIfEqual(known, shaped ?? known ?? [])},
        dataLastFetched: timestamp,
      }
    }),
    on(dissociate, (state, {vehicleId}) => forget(state, [vehicleId])),
    whenVehiclesLeave(forget),
  ],
  resetOn: LOGGED_OUT,
})
