import {useStore} from 'react-redux'

import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {showAlert} from '@/platform/dialogs/dialogs'
import type {DeviceEntry} from '@/state/globalNavigationProps/inputs'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {associateImei} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {Vehicle} from '@/state/vehicles/vehicle'

import {useRefusalAlerts} from './useRefusalAlerts'

const PAYMENT_REQUIRED = 402

interface Association extends DeviceEntry {
  /** Closes the screen on which the user has entered the device. */
  close: () => void
  /** Called when several devices have the same last digits. */
  onFullNumberNeeded?: () => void
}

/** Assigns a device to the vehicle, by its whole number or its last six digits. */
export function useDeviceAssociation({
  close,
  onFullNumberNeeded,
  onPaymentRequired,
  onSuccess,
  vehicleId,
}: Association) {
  const store = useStore<RootState>()
  const showRefusal = useRefusalAlerts()
  const {run, isSending} = useRequest()
  // Blocks the screen: going back now would not prevent the device from being assigned.
  useBusyOverlay(isSending)

  const associate = (imei: string) =>
    run(async request => {
      const device = {vehicleId, imei, ...store.getState().imeiEntry}
      const outcome = await request(associateImei(device))
      if (outcome.kind === 'success') {
        close()
        onSuccess?.()
      } else if (outcome.kind === 'error') {
        const {error} = outcome
        if (error.response?.status === PAYMENT_REQUIRED) {
          close()
          onPaymentRequired?.(imei)
        } else showRefusal(error, {imei, vehicleId, onFullNumberNeeded})
      }
    })
  return {
    isSending,
    associate(imei: string) {
      const state = store.getState()
      const owner = findVehicleWithMatchingImei(state, imei)
      if (!owner) return associate(imei)
      const vehicle = getVehicleByVehicleId(state, {vehicleId})
      showAlert(
        'Reassign Device?',
        `Proceeding will remove the device from your ${formatYearAndModel(owner)} and assign it to the ${formatYearAndModel(vehicle)}.`,
        [
          {text: 'Cancel', style: 'cancel'},
          {text: 'Proceed', onPress: () => associate(imei)},
        ],
      )
    },
  }
}

const findVehicleWithMatchingImei = ({vehicles}: RootState, digits: string) =>
  vehicles.data?.vehicles.find(({imei}) => imei?.endsWith(digits))

/** "2021 Civic" */
const formatYearAndModel = (vehicle: Vehicle | undefined) =>
  [vehicle?.year, vehicle?.model].filter(Boolean).join(' ') || vehicle?.displayName
