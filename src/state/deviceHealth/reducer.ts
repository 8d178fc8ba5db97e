import {keyBy} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {
  type BatchResponseItem,
  type ResponsePayload,
  type StatusAction,
  success,
} from '../requests/actions'
import {createSlice, noRequests, type RequestState} from '../requests/createSlice'
import {BULK_FETCH_DEVICE_HEALTH, type DeviceHealth, FETCH_DEVICE_HEALTH} from './actions'

/** By IMEI. */
export type DeviceHealthState = RequestState<Readonly<Record<string, DeviceHealth>>>

export const deviceHealthReducer = createSlice<DeviceHealthState>({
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
    [success(BULK_FETCH_DEVICE_HEALTH)]: (
      state,
      {data}: ResponsePayload<BatchResponseItem<DeviceHealth>[]>,
      {meta}: StatusAction<unknown, {imeis: readonly string[]}>,
    ) => ({
      ...state,
      data: keyBy(
        meta!.imeis.map((imei, index) =>
          toHealth(imei, data[index]!.statusCode, data[index]!.data),
        ),
        ({imei}) => imei,
      ),
    }),
  },
  resetOn: LOGGED_OUT,
})

const toHealth = (imei: string, status: number, answer: DeviceHealth): DeviceHealth =>
  status === 404 ? {imei, notFound: true} : answer
