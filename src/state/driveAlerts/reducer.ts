import {isPlainObject} from 'es-toolkit'

import {LOGGED_OUT} from '../authentication/actions'
import {DELETE_CONTACT, type deleteContact} from '../contacts/actions'
import {keepIfEqual} from '../keepIfEqual'
import {type BatchResponseItem, type ResponsePayload, success} from '../requests/actions'
import {defaultValidateStatus} from '../requests/batch'
import {type ChangedBy, changeEach} from '../requests/change'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {applyPatch} from '../requests/patchOperation'
import {FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS} from '../trips/actions'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import {
  BULK_PATCH_DRIVE_ALERTS,
  BULK_UPDATE_WEATHER_ALERTS,
  type ChangedRules,
  FETCH_DRIVE_ALERTS_SETTINGS,
  PATCH_DRIVE_ALERTS,
} from './actions'
import {
  type DriveAlertSettings,
  type DriveAlertsDocument,
  shapeDriveAlerts,
  switchRecipient,
} from './settings'

type DriveAlertsState = RequestState<Readonly<Record<string, DriveAlertSettings>>>

/** One document when asked for a vehicle, else all of the user's. */
type DriveAlertsAnswer = DriveAlertsDocument | DriveAlertsDocument[]

export const driveAlertsReducer: SliceReducer<DriveAlertsState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [
    FETCH_DRIVE_ALERTS_SETTINGS,
    PATCH_DRIVE_ALERTS,
    BULK_PATCH_DRIVE_ALERTS,
    BULK_UPDATE_WEATHER_ALERTS,
  ],
  cases: {
    [success(FETCH_DRIVE_ALERTS_SETTINGS)]: (state, {data}: ResponsePayload<DriveAlertsAnswer>) =>
      store(state, data),
    [success(FETCH_TRIP_AND_SUMMARY_AND_BANDS_AND_DRIVE_ALERTS)]: (
      state,
      {data: [, , item]}: ResponsePayload<[unknown, unknown, BatchResponseItem<DriveAlertsAnswer>]>,
    ) => (defaultValidateStatus(item.statusCode) ? store(state, item.data) : state),
    [PATCH_DRIVE_ALERTS]: changeEach(changeRules),
    [BULK_PATCH_DRIVE_ALERTS]: changeEach(changeRules),
    [BULK_UPDATE_WEATHER_ALERTS]: changeEach(changeRules),
    [success(DELETE_CONTACT)]: changeEach(forgetContact),
    ...whenVehiclesLeave(forgetVehicles<DriveAlertsState>('data')),
  },
  resetOn: LOGGED_OUT,
})

function store(state: DriveAlertsState, answer: DriveAlertsAnswer): DriveAlertsState {
  const shape = (document: DriveAlertsDocument) => {
    const {vehicleId} = document
    return [vehicleId, keepIfEqual(state.data?.[vehicleId], shapeDriveAlerts(document))] as const
  }
  if (Array.isArray(answer)) return {...state, data: Object.fromEntries(answer.map(shape))}
  if (!isPlainObject(answer)) return state
  return {...state, data: {...state.data, ...Object.fromEntries([shape(answer)])}}
}

function changeRules(state: DriveAlertsState, {vehicleId, instructions}: ChangedRules) {
  const settings = state.data?.[vehicleId]
  return settings
    ? {...state, data: {...state.data, [vehicleId]: applyPatch(settings, instructions)}}
    : state
}

function forgetContact(state: DriveAlertsState, {contactId}: ChangedBy<typeof deleteContact>) {
  return Object.values(state.data ?? {})
    .filter(({incidentDetection}) => contactId in (incidentDetection?.contacts ?? {}))
    .reduce(
      (changed, {vehicleId}) =>
        changeRules(changed, {vehicleId, instructions: switchRecipient(contactId, false)}),
      state,
    )
}
