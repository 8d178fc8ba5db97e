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
import {fetchTripAndSummaryAndBandsAndDriveAlerts} from '../trips/actions'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import {
  createSpeedBands,
  fetchSpeedBands,
  type SpeedBand,
  type SpeedBandsDocument,
  updateSpeedBands,
} from './actions'

/** Has no id while the service has no record of the vehicle's bands. */
export interface SpeedBands extends Pick<SpeedBandsDocument, '_id' | '__v'> {
  bands: readonly SpeedBand[]
}

type SpeedBandsState = RequestState<Readonly<Record<string, SpeedBands>>>

export const speedBandsReducer: SliceReducer<SpeedBandsState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [fetchSpeedBands, createSpeedBands, updateSpeedBands],
  cases: [
    on(success(fetchSpeedBands), (state, {data: [document]}, {meta: {vehicleId}}) =>
      store(state, document ?? {vehicleId, ...state.data?.[vehicleId]}),
    ),
    on(success(fetchTripAndSummaryAndBandsAndDriveAlerts), (state, {data: {speedBands}}) =>
      store(state, speedBands.data?.[0]),
    ),
    on([success(createSpeedBands), success(updateSpeedBands)], (state, {data}) =>
      store(state, data),
    ),
    whenVehiclesLeave(forgetVehicles<SpeedBandsState>('data')),
  ],
  resetOn: LOGGED_OUT,
})

/** What the service leaves out stays as it was. */
function store(state: SpeedBandsState, document: SpeedBandsDocument | undefined): SpeedBandsState {
  if (!document) return state
  const {vehicleId, userId: _, ...record} = document
  const known = state.data?.[vehicleId]
  const next = {...record, bands: record.bands ?? known?.bands ?? []}
  return {...state, data: {...state.data, [vehicleId]: keepIfEqual(known, next)}}
}
