import {keyBy} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {error, success} from '../requests/actions'
import {on} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {bulkFetchDeviceHealth, type DeviceHealth, fetchDeviceHealth} from './actions'

/** By IMEI. */
type DeviceHealthState = RequestState<Readonly<Record<string, DeviceHealth>>>

export const deviceHealthReducer: SliceReducer<DeviceHealthState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [fetchDeviceHealth, bulkFetchDeviceHealth],
  cases: [
    on(success(fetchDeviceHealth), (state, {data}, {meta: {imei}}) => ({
      ...state,
      data: {...state.data, [imei]: data ? {...data, imei} : {imei, notFound: true}},
    })),
    // A device whose request failed keeps its record, and the others are stored.
    on(
      [success(bulkFetchDeviceHealth), error(bulkFetchDeviceHealth)],
      (state, {data: items}, {meta: {imeis}}) => {
        if (!items) return state
        const known = imeis.flatMap((imei, index): DeviceHealth | readonly DeviceHealth[] => {
          const {data, statusCode} = items[index]!
          if (data) return {...data, imei}
          return statusCode === 404 ? {imei, notFound: true} : (state.data?.[imei] ?? [])
        })
        return {...state, data: keyBy(known, ({imei}) => imei)}
      },
    ),
  ],
  resetOn: LOGGED_OUT,
})
