import {useDispatch} from 'react-redux'

import {showAlert} from '@/platform/dialogs/dialogs'
import {bulkUpdateWeatherAlerts, changeDriveAlerts} from '@/state/driveAlerts/actions'
import {getDriveAlertSettings} from '@/state/driveAlerts/selectors'
import {replaceFields} from '@/state/driveAlerts/settings'
import {whenRefused} from '@/state/requests/change'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

/** Whether the user is notified when a vehicle is in severe weather. Cannot be changed until it is loaded. */
export function useWeatherRule(vehicleId: string) {
  const dispatch = useDispatch()
  const settings = useSelector((state: RootState) => getDriveAlertSettings(state, {vehicleId}))
  return {
    isKnown: settings !== undefined,
    isOn: settings?.weather?.enabled === true,
    turn(enabled: boolean) {
      if (!settings) return
      const change = changeDriveAlerts(settings, replaceFields('weather', {enabled}))
      dispatch(whenRefused(change, showFailure))
    },
  }
}

export const turnAllWeatherRules = (vehicleIds: readonly string[], enabled: boolean) =>
  whenRefused(bulkUpdateWeatherAlerts({vehicleIds, update: {enabled}}), showFailure)

const showFailure = () =>
  showAlert(
    'Update Failed',
    'We’re currently unable to update your NWS notification settings. Please try again later.',
  )
