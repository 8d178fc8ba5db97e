import {useEffect, useState} from 'react'

import {useOnReturn} from '@/platform/appState/useOnReturn'
import {readCameraPermission, requestCameraPermission} from '@/platform/camera/cameraPermission'
import {showAlert} from '@/platform/dialogs/dialogs'
import {externalApps} from '@/platform/externalApps/externalApps'
import {Logger} from '@/platform/logger/Logger'

export const showCameraAccessDeniedAlert = () =>
  showAlert(
    'Camera Access Not Allowed',
    'Allow camera permission in your device settings.',
    [
      {text: 'Cancel', style: 'cancel'},
      {text: 'Settings', onPress: () => void externalApps.openSettings()},
    ],
    {cancelable: true},
  )

/** Whether the camera may be shown. Asks the user for permission once, when the calling component appears. If
 * he has refused, explains where to allow it. */
export function useCameraPermission(): boolean {
  const [isGranted, setIsGranted] = useState(false)
  useEffect(() => {
    let isShown = true
    void obtainPermission().then(isObtained => {
      if (!isShown) return
      setIsGranted(isObtained)
      if (!isObtained) showCameraAccessDeniedAlert()
    })
    return () => {
      isShown = false
    }
  }, [])
  // The alert may have sent the user to the settings.
  useOnReturn(() => {
    readCameraPermission().then(status => setIsGranted(status === 'granted'), Logger.error)
  })
  return isGranted
}

async function obtainPermission(): Promise<boolean> {
  try {
    if ((await readCameraPermission()) === 'granted') return true
    return (await requestCameraPermission()) === 'granted'
  } catch (failure) {
    Logger.error(failure)
    return false
  }
}
