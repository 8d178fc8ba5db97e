import {useState} from 'react'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {Logger} from '@/platform/logger/Logger'
import type {CroppedPhoto} from '@/platform/photos/cropToCircle.types'

import {pickFromLibrary} from './pickFromLibrary'
import {toDataAddress} from './toDataAddress'

/** Has the user crop a photo. `onChoose` gets it as a data address. */
export const openCropper = (path: string, onChoose: (photo: string) => void) =>
  ForwardNavigation.showModal(
    screen('ImageCropPickerScreen', {
      path,
      onCropped: (photo: CroppedPhoto) => onChoose(toDataAddress(photo)),
    }),
  )

/** The two ways to get a new photo of a vehicle. `onChoose` gets the cropped photo as a data address. While
 * `isPicking`, draw a `DimmingLoadingView` over the screen. */
export function useVehiclePhoto(vehicleId: string, onChoose: (photo: string) => void) {
  const [isPicking, setIsPicking] = useState(false)

  const takePhoto = () =>
    ThrottleNavigation.showModal({
      stack: {
        id: 'VehicleImageStack',
        children: [screen('CameraScreen', {vehicleId, onImageChoose: onChoose})],
      },
    })

  async function choosePhoto() {
    try {
      const path = await pickFromLibrary(vehicleId, () => setIsPicking(true))
      if (path !== null) await openCropper(path, onChoose)
    } catch (failure) {
      Logger.error(failure)
    } finally {
      setIsPicking(false)
    }
  }

  return {takePhoto, choosePhoto, isPicking}
}
