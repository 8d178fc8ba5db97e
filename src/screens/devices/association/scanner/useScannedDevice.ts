import {useRef, useState} from 'react'

import type {CameraHandle} from '@/platform/camera/Camera'
import {isIOS} from '@/platform/device/operatingSystem'
import {showAlert} from '@/platform/dialogs/dialogs'
import {playHaptic} from '@/platform/haptics/haptics'
import {Logger} from '@/platform/logger/Logger'
import {deviceLookup} from '@/state/imeiAssociation/actions'
import type {ActionOf} from '@/state/requests/actions'
import {useRequest} from '@/state/requests/useRequest'

import {useSupportAlert} from '../useSupportAlert'

/** The lengths of an IMEI and of a serial number. */
const CODE_LENGTHS = [15, 10]

/** The number of failures after which the user should contact the support team. */
const PATIENCE = 3

/** Finds the device with the scanned barcode. */
export function useScannedDevice(vehicleId: string) {
  const camera = useRef<CameraHandle>(null)
  // A camera reports the same code again and again, faster than React renders.
  const codeAtWork = useRef('')
  const failures = useRef(0)
  const [imei, setImei] = useState<string | null>(null)
  const [picture, setPicture] = useState<string>()
  const [isTakingPicture, setIsTakingPicture] = useState(false)
  const showSupportAlert = useSupportAlert()

  const readOn = () => {
    codeAtWork.current = ''
  }
  const {send, isSending} = useRequest<ActionOf<typeof deviceLookup>>({
    onSuccess({data}) {
      setImei(data.imei)
      playHaptic('heavy')
      readOn()
    },
    onError({response}) {
      failures.current += 1
      const isUnknown = response?.status === 404
      if (failures.current >= PATIENCE) {
        const message = isUnknown
          ? 'Device not found, please contact support below.'
          : 'We are unable to activate this device. Please contact support below.'
        const inTrouble = {imei: codeAtWork.current, vehicleId, status: response?.status}
        showSupportAlert(message, inTrouble, readOn)
      } else if (isUnknown) {
        showAlert('Device not found', 'Device not found, please try again.', [
          {text: 'OK', onPress: readOn},
        ])
      } else {
        showAlert('Unable to add this device', 'Unable to add this device, please try again.', [
          {text: 'Cancel', onPress: readOn},
        ])
      }
    },
    onDropped(reason) {
      // The camera still sees the code, and the service would refuse it again and again.
      if (reason !== 'expired') readOn()
    },
  })

  async function keepPicture() {
    setIsTakingPicture(true)
    try {
      setPicture(await camera.current?.takePicture(1))
    } catch (failure) {
      readOn()
      Logger.error(failure)
    }
    setIsTakingPicture(false)
  }

  return {
    camera,
    /** Null until a device is found. */
    imei,
    /** The camera's picture at that moment. Only shown on iOS. */
    picture,
    isLookingUp: isSending,
    /** Stays open below the found device if taking the picture takes longer than finding the device. */
    isCameraOpen: imei === null || isTakingPicture,
    read(code: string) {
      if (imei !== null || codeAtWork.current !== '' || !CODE_LENGTHS.includes(code.length)) return
      codeAtWork.current = code
      send(deviceLookup({searchString: code}))
      if (isIOS()) void keepPicture()
    },
    scanAgain() {
      setPicture(undefined)
      setImei(null)
    },
  }
}
