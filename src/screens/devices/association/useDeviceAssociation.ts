import {useRef} from 'react'
import {useStore} from 'react-redux'

import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {showAlert} from '@/platform/dialogs/dialogs'
import type {DeviceEntry} from '@/state/globalNavigationProps/inputs'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {associateImei} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {Vehicle} from '@/state/vehicles/vehicle'

import {needsSupport, type Refusal, toRefusal} from './refusals'
import {useSupportAlert} from './useSupportAlert'

const PAYMENT_REQUIRED = 402

interface Association extends DeviceEntry {
  /** Closes the screen on which the user has named the device. */
  close: () => void
  /** The last digits are not enough. */
  onFullNumberNeeded?: () => void
}

/** Gives the vehicle the device that the user has named, by its whole number or the last six digits of it. */
export function useDeviceAssociation({
  close,
  onFullNumberNeeded,
  onPaymentRequired,
  onSuccess,
  vehicleId,
}: Association) {
  const store = useStore<RootState>()
  const showSupportAlert = useSupportAlert()
  const named = useRef('')
  const refusals = useRef<readonly Refusal[]>([])
  const {send, isSending} = useRequest('vehicles', {
    onSuccess() {
      close()
      onSuccess?.()
    },
    onError(error) {
      const imei = named.current
      const status = error.response?.status
      if (status === PAYMENT_REQUIRED) {
        close()
        onPaymentRequired?.(imei)
        return
      }
      const refusal = toRefusal(error)
      refusals.current = [...refusals.current, refusal]
      if (needsSupport(refusals.current)) {
        const message =
          refusal === 'notFound'
            ? `Device ${imei} not found, please contact support below.`
            : `We are unable to activate this device ${imei}. Please contact support below.`
        showSupportAlert(message, {imei, vehicleId, status})
      } else if (refusal === 'notFound') {
        showAlert('Device not found', 'Device not found, please try again.')
      } else if (refusal === 'severalMatch') {
        showAlert(
          'Unable to add this device',
          'Unable to add this device, please try again with full IMEI',
        )
        onFullNumberNeeded?.()
      } else {
        showAlert('Unable to add this device', 'Unable to add this device, please try again.')
      }
    },
  })
  // Whoever went back now would get the device all the same.
  useBusyOverlay(isSending)

  const associate = (imei: string) => {
    named.current = imei
    send(associateImei({vehicleId, imei, ...store.getState().imeiEntry}))
  }
  return {
    isSending,
    associate(imei: string) {
      const state = store.getState()
      const owner = findVehicleWithMatchingImei(state, imei)
      if (!owner) return associate(imei)
      const vehicle = getVehicleByVehicleId(state, {vehicleId})
      showAlert(
        'Reassign Device?',
        `Proceeding will remove the device from your ${tellModel(owner)} and assign it to the ${tellModel(vehicle)}.`,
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
const tellModel = (vehicle: Vehicle | undefined) =>
  [vehicle?.year, vehicle?.model].filter(Boolean).join(' ') || vehicle?.displayName
