import {LOGGED_OUT} from '../authentication/actions'
import {keepIfEqual} from '../keepIfEqual'
import {
  type Action,
  type BatchResponseItem,
  type ResponsePayload,
  success,
} from '../requests/actions'
import {defaultValidateStatus} from '../requests/batch'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS} from '../trips/actions'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import {
  type AboutVehicle,
  CREATE_SPEED_BANDS,
  FETCH_SPEED_BANDS,
  type SpeedBandsDocument,
  UPDATE_SPEED_BANDS,
} from './actions'

/** Has no id while the service has no record of the vehicle's bands. */
export type SpeedBands = Pick<SpeedBandsDocument, 'bands'> &
  Partial<Pick<SpeedBandsDocument, '_id' | '__v'>>

type SpeedBandsState = RequestState<Readonly<Record<string, SpeedBands>>>

export const speedBandsReducer: SliceReducer<SpeedBandsState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [FETCH_SPEED_BANDS, CREATE_SPEED_BANDS, UPDATE_SPEED_BANDS],
  cases: {
    [success(FETCH_SPEED_BANDS)]: (
      state,
      {data: [document]}: ResponsePayload<SpeedBandsDocument[]>,
      {meta}: Action<unknown, AboutVehicle>,
    ) => store(state, document ?? {vehicleId: meta!.vehicleId, bands: []}),
    [success(FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS)]: (
      state,
      {data: [, item]}: ResponsePayload<[unknown, BatchResponseItem<SpeedBandsDocument[]>]>,
    ) => (defaultValidateStatus(item.statusCode) ? store(state, item.data[0]) : state),
    [success(CREATE_SPEED_BANDS)]: (state, {data}: ResponsePayload<SpeedBandsDocument>) =>
      store(state, data),
    [success(UPDATE_SPEED_BANDS)]: (state, {data}: ResponsePayload<SpeedBandsDocument>) =>
      store(state, data),
    ...whenVehiclesLeave(forgetVehicles<SpeedBandsState>('data')),
  },
  resetOn: LOGGED_OUT,
})

function store(
  state: SpeedBandsState,
  document: (SpeedBands & AboutVehicle) | undefined,
): SpeedBandsState {
  if (!document?.bands) return state
  const {_id, __v, vehicleId} = document
  const bands = document.bands.map(({speed, color}) => ({speed, color: color.toLowerCase()}))
  return {
    ...state,
    data: {...state.data, [vehicleId]: keepIfEqual(state.data?.[vehicleId], {_id, __v, bands})},
  }
}
