/*
 * Provides the state and the action of the impact detection switch of one vehicle. Switching off,
 * or switching on the only vehicle, sends a change at once. With several vehicles an alert decides
 * between this one and all, and for all the rules are fetched first and then changed together.
 * isAsked bridges that time, so the switch stays on until a change is dispatched or the fetch has
 * ended.
 */
import {useState} from 'react'
import {useDispatch, useStore} from 'react-redux'

import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {showAlert} from '@/platform/dialogs/dialogs'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {
  bulkChangeDriveAlerts,
  changeDriveAlerts,
  fetchDriveAlertsSettings,
} from '@/state/driveAlerts/actions'
import {type DriveAlertSettings, replaceFields} from '@/state/driveAlerts/settings'
import type {RequestErrorPayload} from '@/state/requests/actions'
import {whenRefused} from '@/state/requests/change'
import {type Request, useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getSortedVehicleIdsList} from '@/state/vehicles/selectors'

/**
 * The first argument is not used, which is why turnAllOn can pass null for it.
 */
const showFailure = (_: unknown, responseError: RequestErrorPayload) =>
  showConditionalVehicleErrorAlert({responseError})

/** The switch for impact detection. When the user switches it on and has several vehicles, he is asked whether
 * to switch it on for all. */
export function useImpactSwitch(settings: DriveAlertSettings) {
  const dispatch = useDispatch()
  const {getState} = useStore<RootState>()
  const hasOthers = useSelector((state: RootState) => getSortedVehicleIdsList(state).length > 1)
  // While the user is asked about the other vehicles, the switch shows "on" although nothing is sent yet.
  const [isAsked, setIsAsked] = useState(false)

  // Clearing isAsked gives the display back to the settings, which the dispatched change is meant
  // to alter.
  const turnThis = (enabled: boolean) => {
    setIsAsked(false)
    const change = changeDriveAlerts(settings, replaceFields('incidentDetection', {enabled}))
    dispatch(whenRefused(change, showFailure))
  }
  // Some of the rules may not be loaded.
  const turnAllOn = async (request: Request) => {
    const userId = getAuthorizedUserId(getState())
    // Awaited before the store is read below. Otherwise vehicles whose rules had not been loaded
    // would be left out of the change.
    const outcome = await request(fetchDriveAlertsSettings({userId}))
    setIsAsked(false)
    if (outcome.kind === 'error') showFailure(null, outcome.error)
    // Neither an error nor another unsuccessful outcome changes any vehicle, not even this one,
    // and the switch shows its settings again.
    if (outcome.kind !== 'success') return
    const instructions = replaceFields('incidentDetection', {enabled: true})
    // Taken from the store after the fetch, not from the `settings` argument, which covers just
    // one vehicle and may be older.
    const all = Object.values(getState().driveAlerts.data ?? {})
    const changes = all.map(each => ({settings: each, instructions}))
    dispatch(whenRefused(bulkChangeDriveAlerts(changes), showFailure))
  }
  // The overlay is tied to this request. The bulk change is dispatched without being awaited.
  const {run, isSending} = useRequest()
  useBusyOverlay(isSending)

  return {
    isOn: isAsked || settings.incidentDetection?.enabled === true,
    turn(enabled: boolean) {
      // Switching off is not asked about: with three vehicles, it affects this one and leaves the
      // other two as they are.
      if (!enabled || !hasOthers) return turnThis(enabled)
      setIsAsked(true)
      showAlert(
        'Enable Impact Detection',
        'Would you like to enable Impact Detection for all of your vehicles?',
        [
          {text: 'Enable All', onPress: () => run(turnAllOn)},
          {text: 'Not Now', style: 'cancel', onPress: () => turnThis(true)},
        ],
      )
    },
  }
}
