import {keyBy, omit} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {type ResponsePayload, type StatusAction, success} from '../requests/actions'
import {type ChangedBy, changeEach} from '../requests/change'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {applyPatch} from '../requests/patchOperation'
import {
  type CareEventRecord,
  CREATE_CARE_EVENT,
  DELETE_CARE_EVENT,
  type deleteCareEvent,
  FETCH_CARE_EVENT_BY_ID,
  FETCH_CARE_EVENTS,
  toPatch,
  UPDATE_CARE_EVENT,
  type updateCareEvent,
} from './actions'

/** Those of all vehicles, by id. */
type CareEventsState = RequestState<Readonly<Record<string, CareEventRecord>>>

export const careEventsReducer: SliceReducer<CareEventsState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [
    FETCH_CARE_EVENTS,
    FETCH_CARE_EVENT_BY_ID,
    CREATE_CARE_EVENT,
    UPDATE_CARE_EVENT,
    DELETE_CARE_EVENT,
  ],
  cases: {
    [success(FETCH_CARE_EVENTS)]: replaceEventsOfVehicle,
    [success(FETCH_CARE_EVENT_BY_ID)]: storeEvent,
    [success(CREATE_CARE_EVENT)]: storeEvent,
    [success(UPDATE_CARE_EVENT)]: changeEach(changeEvent),
    [success(DELETE_CARE_EVENT)]: changeEach(
      (state: CareEventsState, {careEventId}: ChangedBy<typeof deleteCareEvent>) => ({
        ...state,
        data: state.data && omit(state.data, [careEventId]),
      }),
    ),
  },
  resetOn: LOGGED_OUT,
})

function replaceEventsOfVehicle(
  state: CareEventsState,
  {data}: ResponsePayload<CareEventRecord[]>,
  {meta}: StatusAction<unknown, {vehicleId: string}>,
): CareEventsState {
  const others = Object.values(state.data ?? {}).filter(
    ({vehicleId}) => vehicleId !== meta!.vehicleId,
  )
  return {...state, data: keyBy([...others, ...data], ({_id}) => _id)}
}

function storeEvent(state: CareEventsState, {data}: ResponsePayload<CareEventRecord>) {
  return {...state, data: {...state.data, [data._id]: data}}
}

function changeEvent(
  state: CareEventsState,
  {careEventId, values}: ChangedBy<typeof updateCareEvent>,
): CareEventsState {
  const event = state.data?.[careEventId]
  if (!event) return state
  return {...state, data: {...state.data, [careEventId]: applyPatch(event, toPatch(values))}}
}
