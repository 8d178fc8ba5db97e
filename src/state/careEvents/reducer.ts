import {keyBy, omit} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {applyPatch} from '../requests/patchOperation'
import {
  type CareEventRecord,
  createCareEvent,
  deleteCareEvent,
  fetchCareEventById,
  fetchCareEvents,
  toPatch,
  updateCareEvent,
} from './actions'

/** Those of all vehicles, by id. */
type CareEventsState = RequestState<Readonly<Record<string, CareEventRecord>>>

export const careEventsReducer: SliceReducer<CareEventsState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [
    fetchCareEvents,
    fetchCareEventById,
    createCareEvent,
    updateCareEvent,
    deleteCareEvent,
  ],
  cases: [
    on(success(fetchCareEvents), (state, {data}, {meta: {vehicleId}}) => {
      const others = Object.values(state.data ?? {}).filter(event => event.vehicleId !== vehicleId)
      return {...state, data: keyBy([...others, ...data], ({_id}) => _id)}
    }),
    on([success(fetchCareEventById), success(createCareEvent)], (state, {data}) => ({
      ...state,
      data: {...state.data, [data._id]: data},
    })),
    onEach(success(updateCareEvent), (state, {careEventId, values}) => {
      const event = state.data?.[careEventId]
      if (!event) return state
      return {...state, data: {...state.data, [careEventId]: applyPatch(event, toPatch(values))}}
    }),
    onEach(success(deleteCareEvent), (state, {careEventId}) => ({
      ...state,
      data: state.data && omit(state.data, [careEventId]),
    })),
  ],
  resetOn: LOGGED_OUT,
})
