import {optimistically} from '../optimisticChanges'
import {type BatchRequestItem, createPlainAction} from '../requests/actions'
import {invertPatch, type PatchOperation} from '../requests/patchOperation'
import {path} from '../requests/path'
import type {DriveAlertSettings} from './settings'

interface SettingsPatch {
  driveAlertsId: string
  /** Its paths are those of the service's document: some rules stand under "/tripSummary". */
  instructions: readonly PatchOperation[]
}

export const FETCH_DRIVE_ALERTS_SETTINGS = 'driveAlerts/FETCH_DRIVE_ALERTS_SETTINGS'
/** Without a vehicle, the settings of all of the user's. */
export const fetchDriveAlertsSettings = createPlainAction(
  FETCH_DRIVE_ALERTS_SETTINGS,
  ({vehicleId, userId}: {vehicleId?: string; userId: string | undefined}) => ({
    request: {url: '/drive-alerts', params: {vehicleId, createdBy: userId}},
  }),
)

export const PATCH_DRIVE_ALERTS = 'driveAlerts/PATCH_DRIVE_ALERTS'
/** Leaves the store as it is: see `changeDriveAlerts`. */
export const patchDriveAlerts = createPlainAction(
  PATCH_DRIVE_ALERTS,
  ({driveAlertsId, instructions}: SettingsPatch) => ({
    request: {url: path`/drive-alerts/${driveAlertsId}`, method: 'PATCH', data: instructions},
  }),
  () => ({requestTaskStrategy: 'takeInTurn' as const}),
)

export const BULK_PATCH_DRIVE_ALERTS = 'driveAlerts/BULK_PATCH_DRIVE_ALERTS'
export const bulkPatchDriveAlerts = createPlainAction(
  BULK_PATCH_DRIVE_ALERTS,
  (patches: readonly SettingsPatch[]) => ({
    request: {
      url: '/batch',
      method: 'POST',
      data: patches.map(
        ({driveAlertsId, instructions}): BatchRequestItem => ({
          url: path`/drive-alerts/${driveAlertsId}`,
          method: 'PATCH',
          body: instructions,
        }),
      ),
    },
  }),
  () => ({requestTaskStrategy: 'takeInTurn' as const}),
)

export const BULK_UPDATE_WEATHER_ALERTS = 'driveAlerts/BULK_UPDATE_WEATHER_ALERTS'
export const bulkUpdateWeatherAlerts = createPlainAction(
  BULK_UPDATE_WEATHER_ALERTS,
  ({vehicleIds, update}: {vehicleIds: readonly string[]; update: {enabled: boolean}}) => ({
    request: {url: '/drive-alerts/weather', method: 'PUT', data: {vehicleIds, update}},
  }),
)

export const SET_DRIVE_ALERTS = 'driveAlerts/SET_DRIVE_ALERTS'
/** Changes a vehicle's settings in the store alone. */
const setDriveAlerts = createPlainAction<{
  vehicleId: string
  instructions: readonly PatchOperation[]
}>(SET_DRIVE_ALERTS)

/** Changes a vehicle's settings at once, writes them, and takes them back if that fails. Patches of one
 * vehicle wait for each other, so that none is lost. */
export function changeDriveAlerts(
  {driveAlertsId, vehicleId, ...settings}: DriveAlertSettings,
  instructions: readonly PatchOperation[],
) {
  const shown = instructions.map(({path, ...operation}) => ({
    ...operation,
    path: path.replace(/^\/tripSummary(?=\/)/, ''),
  }))
  return optimistically(patchDriveAlerts({driveAlertsId, instructions}), {
    subject: [driveAlertsId, ...instructions.map(({path}) => path)].join(' '),
    apply: [setDriveAlerts({vehicleId, instructions: shown})],
    restore: [setDriveAlerts({vehicleId, instructions: invertPatch(settings, shown)})],
  })
}
