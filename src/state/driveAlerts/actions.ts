import {getAuthorizedUserId} from '../authorization/selectors'
import {createPlainAction} from '../requests/actions'
import {changing} from '../requests/change'
import type {PatchOperation} from '../requests/patchOperation'
import {path} from '../requests/path'
import type {DriveAlertSettings} from './settings'

export const FETCH_DRIVE_ALERTS_SETTINGS = 'driveAlerts/FETCH_DRIVE_ALERTS_SETTINGS'
/** Without a vehicle, fetches the settings of all the user's vehicles. */
export const fetchDriveAlertsSettings = createPlainAction(
  FETCH_DRIVE_ALERTS_SETTINGS,
  ({vehicleId, userId}: {vehicleId?: string; userId: string | undefined}) => ({
    request: {url: '/drive-alerts', params: {vehicleId, createdBy: userId}},
  }),
)

/** Paths in the service's document, where some rules are below "/tripSummary". */
type Instructions = readonly PatchOperation[]

interface RulesToChange {
  settings: DriveAlertSettings
  instructions: Instructions
}

export interface ChangedRules {
  vehicleId: string
  /** Paths in `DriveAlertSettings`. */
  instructions: Instructions
}

const toChangedRules = ({settings, instructions}: RulesToChange): ChangedRules => ({
  vehicleId: settings.vehicleId,
  instructions: instructions.map(({path, ...operation}) => ({
    ...operation,
    path: path.replace(/^\/tripSummary(?=\/)/, ''),
  })),
})

const changingRules = (changed: readonly ChangedRules[]) =>
  changing(changed, {
    records: changed.map(({vehicleId}) => `${vehicleId}/rules`),
    fetchAgain: state => {
      const userId = getAuthorizedUserId(state)
      return changed.length === 1
        ? [fetchDriveAlertsSettings({vehicleId: changed[0]!.vehicleId, userId})]
        : [fetchDriveAlertsSettings({userId})]
    },
  })

const toPatch = ({settings, instructions}: RulesToChange) => ({
  url: path`/drive-alerts/${settings.driveAlertsId}`,
  method: 'PATCH',
  body: instructions,
})

export const PATCH_DRIVE_ALERTS = 'driveAlerts/PATCH_DRIVE_ALERTS'
/** Changes a vehicle's notification rules. */
export const changeDriveAlerts = createPlainAction(
  PATCH_DRIVE_ALERTS,
  (settings: DriveAlertSettings, instructions: Instructions) => {
    const {body: data, ...request} = toPatch({settings, instructions})
    return {request: {...request, data}}
  },
  (settings, instructions) => changingRules([toChangedRules({settings, instructions})]),
)

export const BULK_PATCH_DRIVE_ALERTS = 'driveAlerts/BULK_PATCH_DRIVE_ALERTS'
/** Changes the notification rules of several vehicles: some may be refused. */
export const bulkChangeDriveAlerts = createPlainAction(
  BULK_PATCH_DRIVE_ALERTS,
  (changes: readonly RulesToChange[]) => ({
    request: {url: '/batch', method: 'POST', data: changes.map(toPatch)},
  }),
  changes => changingRules(changes.map(toChangedRules)),
)

export const BULK_UPDATE_WEATHER_ALERTS = 'driveAlerts/BULK_UPDATE_WEATHER_ALERTS'
/** Switches the weather alerts of several vehicles. Either all change or none. */
export const bulkUpdateWeatherAlerts = createPlainAction(
  BULK_UPDATE_WEATHER_ALERTS,
  ({vehicleIds, update}: {vehicleIds: readonly string[]; update: {enabled: boolean}}) => ({
    request: {url: '/drive-alerts/weather', method: 'PUT', data: {vehicleIds, update}},
  }),
  ({vehicleIds, update}) =>
    changingRules(
      vehicleIds.map(vehicleId => ({
        vehicleId,
        instructions: [{op: 'replace', path: '/weather/enabled', value: update.enabled}],
      })),
    ),
)
