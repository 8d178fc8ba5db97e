import {keyBy} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {
  type BatchResponseItem,
  error,
  type RequestErrorPayload,
  type ResponsePayload,
  type StatusAction,
  success,
} from '../requests/actions'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {BULK_FETCH_DEVICE_HEALTH, type DeviceHealth, FETCH_DEVICE_HEALTH, isAnswer} from './actions'

/** By IMEI. */
type DeviceHealthState = RequestState<Readonly<Record<string, DeviceHealth>>>

export const deviceHealthReducer: SliceReducer<DeviceHealthState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [FETCH_DEVICE_HEALTH, BULK_FETCH_DEVICE_HEALTH],
  cases: {
    [success(FETCH_DEVICE_HEALTH)]: (
      state,
      {status, data}: ResponsePayload<DeviceHealth>,
      {meta}: StatusAction<unknown, {imei: string}>,
    ) => {
      const {imei} = meta!
      return {...state, data: {...state.data, [imei]: toHealth(imei, status, data)}}
    },
    [success(BULK_FETCH_DEVICE_HEALTH)]: replaceAll,
    // A device whose request failed keeps its record, and the others are stored.
    [error(BULK_FETCH_DEVICE_HEALTH)]: replaceAll,
  },
  resetOn: LOGGED_OUT,
})

function replaceAll(
  state: DeviceHealthState,
  {data}: RequestErrorPayload,
  {meta}: StatusAction<unknown, {imeis: readonly string[]}>,
): DeviceHealthState {
  if (!Array.isArray(data)) return state
  const items: BatchResponseItem<DeviceHealth>[] = data
  const known = meta!.imeis.flatMap((imei, index) => {
    const item = items[index]
    return item && isAnswer(item.statusCode)
      ? toHealth(imei, item.statusCode, item.data)
      : (state.data?.[imei] ?? [])
  })
  return {...state, data: keyBy(known, ({imei}) => imei)}
}

const toHealth = (imei: string, status: number, answer: DeviceHealth): DeviceHealth =>
  status === 404 ? {imei, notFound: true} : answer
