import {useState} from 'react'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {Logger} from '@/platform/logger/Logger'
import type {CroppedPhoto} from '@/platform/photos/cropToCircle.types'

import {pickFromLibrary} from './pickFromLibrary'
import {toDataAddress} from './toDataAddress'

/** The two ways to get a new photo of a vehicle. `onChoose` gets the cropped photo as a data address. While
 * `isPicking`, draw a `DimmingLoadingView` over the screen. */
export function useVehiclePhoto(onChoose: (photo: string) => void) {
  const [isPicking, setIsPicking] = useState(false)

  const takePhoto = () =>
    ThrottleNavigation.showModal({
      stack: {
        id: 'VehicleImageStack',
        children: [screen('CameraScreen', {onImageChoose: onChoose})],
      },
    })

  async function choosePhoto() {
    try {
      const path = await pickFromLibrary(() => setIsPicking(true))
      if (path === null) return
      const onCropped = (photo: CroppedPhoto) => onChoose(toDataAddress(photo))
      await ForwardNavigation.showModal(screen('ImageCropPickerScreen', {path, onCropped}))
    } catch (failure) {
      Logger.error(failure)
    } finally {
      setIsPicking(false)
    }
  }

  return {takePhoto, choosePhoto, isPicking}
}
