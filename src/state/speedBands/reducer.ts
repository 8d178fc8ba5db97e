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
  type AboutVehicle,
  createSpeedBands,
  fetchSpeedBands,
  type SpeedBandsDocument,
  updateSpeedBands,
} from './actions'

/** Has no id while the service has no record of the vehicle's bands. */
export type SpeedBands = Pick<SpeedBandsDocument, 'bands'> &
  Partial<Pick<SpeedBandsDocument, '_id' | '__v'>>

type SpeedBandsState = RequestState<Readonly<Record<string, SpeedBands>>>

export const speedBandsReducer: SliceReducer<SpeedBandsState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [fetchSpeedBands, createSpeedBands, updateSpeedBands],
  cases: [
    on(success(fetchSpeedBands), (state, {data: [document]}, {meta: {vehicleId}}) =>
      store(state, document ?? {vehicleId, bands: []}),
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

function store(
  state: SpeedBandsState,
  document: (SpeedBands & AboutVehicle) | undefined,
): SpeedBandsState {
  if (!document) return state
  const {_id, __v, vehicleId} = document
  const bands = document.bands.map(({speed, color}) => ({speed, color: color.toLowerCase()}))
  return {
    ...state,
    data: {...state.data, [vehicleId]: keepIfEqual(state.data?.[vehicleId], {_id, __v, bands})},
  }
}
