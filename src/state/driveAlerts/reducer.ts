import {LOGGED_OUT} from '../authentication/actions'
import {deleteContact} from '../contacts/actions'
import {keepIfEqual} from '../keepIfEqual'
import {success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {applyPatch} from '../requests/patchOperation'
import {fetchTripAndSummaryAndBandsAndDriveAlerts} from '../trips/actions'
import {forgetVehicles, whenVehiclesLeave} from '../vehicles/removal'
import {
  bulkChangeDriveAlerts,
  bulkUpdateWeatherAlerts,
  type ChangedRules,
  changeDriveAlerts,
  fetchDriveAlertsSettings,
} from './actions'
import {
  type DriveAlertSettings,
  type DriveAlertsDocument,
  shapeDriveAlerts,
  switchRecipient,
} from './settings'

type DriveAlertsState = RequestState<Readonly<Record<string, DriveAlertSettings>>>

export const driveAlertsReducer: SliceReducer<DriveAlertsState> = createSlice({
  initialState: {data: null, ...noRequests},
  requests: [
    fetchDriveAlertsSettings,
    changeDriveAlerts,
    bulkChangeDriveAlerts,
    bulkUpdateWeatherAlerts,
  ],
  cases: [
    on(success(fetchDriveAlertsSettings), (state, {data}) => store(state, data)),
    on(success(fetchTripAndSummaryAndBandsAndDriveAlerts), (state, {data: {driveAlerts}}) =>
      driveAlerts.data ? store(state, driveAlerts.data) : state,
    ),
    onEach([changeDriveAlerts, bulkChangeDriveAlerts, bulkUpdateWeatherAlerts], changeRules),
    onEach(success(deleteContact), (state, {contactId}) =>
      Object.values(state.data ?? {})
        .filter(({incidentDetection}) => contactId in (incidentDetection?.contacts ?? {}))
        .reduce(
          (changed, {vehicleId}) =>
            changeRules(changed, {vehicleId, instructions: switchRecipient(contactId, false)}),
          state,
        ),
    ),
    whenVehiclesLeave(forgetVehicles<DriveAlertsState>('data')),
  ],
  resetOn: LOGGED_OUT,
})

function store(
  state: DriveAlertsState,
  answer: DriveAlertsDocument | readonly DriveAlertsDocument[],
): DriveAlertsState {
  const documents = [answer].flat()
  const shaped = Object.fromEntries(
    documents.map(document => {
      const {vehicleId} = document
      return [vehicleId, keepIfEqual(state.data?.[vehicleId], shapeDriveAlerts(document))]
    }),
  )
  return {...state, data: Array.isArray(answer) ? shaped : {...state.data, ...shaped}}
}

function changeRules(state: DriveAlertsState, {vehicleId, instructions}: ChangedRules) {
  const settings = state.data?.[vehicleId]
  return settings
    ? {...state, data: {...state.data, [vehicleId]: applyPatch(settings, instructions)}}
    : state
}
