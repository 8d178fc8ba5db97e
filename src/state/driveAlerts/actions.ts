import {getAuthorizedUserId} from '../authorization/selectors'
import {list} from '../readers'
import {createPlainAction} from '../requests/actions'
import {inOneBatch} from '../requests/batch'
import {changing} from '../requests/change'
import type {PatchOperation} from '../requests/patchOperation'
import {path} from '../requests/path'
import {type DriveAlertSettings, DriveAlertsDocument} from './settings'

/** One document when asked for a vehicle, else all of the user's. */
const oneOrAll = (value: unknown) => allDocuments(value) ?? DriveAlertsDocument(value)
const allDocuments = list(DriveAlertsDocument)

export const FETCH_DRIVE_ALERTS_SETTINGS = 'driveAlerts/FETCH_DRIVE_ALERTS_SETTINGS'
/** Without a vehicle, fetches the settings of all the user's vehicles. */
export const fetchDriveAlertsSettings = createPlainAction(
  FETCH_DRIVE_ALERTS_SETTINGS,
  ({vehicleId, userId}: {vehicleId?: string; userId: string | undefined}) => ({
    request: {url: '/drive-alerts', params: {vehicleId, createdBy: userId}, answer: oneOrAll},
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

export const PATCH_DRIVE_ALERTS = 'driveAlerts/PATCH_DRIVE_ALERTS'
/** Changes a vehicle's notification rules. */
export const changeDriveAlerts = createPlainAction(
  PATCH_DRIVE_ALERTS,
  (settings: DriveAlertSettings, instructions: Instructions) => ({
    request: {
      url: path`/drive-alerts/${settings.driveAlertsId}`,
      method: 'PATCH',
      data: instructions,
    },
  }),
  (settings, instructions) => changingRules([toChangedRules({settings, instructions})]),
)

export const BULK_PATCH_DRIVE_ALERTS = 'driveAlerts/BULK_PATCH_DRIVE_ALERTS'
/** Changes the notification rules of several vehicles: some may be refused. */
export const bulkChangeDriveAlerts = createPlainAction(
  BULK_PATCH_DRIVE_ALERTS,
  (changes: readonly RulesToChange[]) => ({
    request: inOneBatch(
      changes.map(({settings, instructions}) => changeDriveAlerts(settings, instructions)),
    ),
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
