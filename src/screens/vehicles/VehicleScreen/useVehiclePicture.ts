import {useState} from 'react'

import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import type {MenuItem} from '@/platform/dialogs/dialogs.types'
import {whenRefused} from '@/state/requests/change'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {updateVehicleImage} from '@/state/vehicles/actions'

import {openEmblemBuilder} from '../emblem/openEmblemBuilder'
import {useVehiclePhoto} from '../photo/useVehiclePhoto'

/** Lets the user change the picture of a vehicle from its page. */
export function useVehiclePicture(vehicleId: string) {
  const [photo, setPhoto] = useState<string | null>(null)
  const [{isLoading: isUploading}, [send]] = useAsyncActionDispatcher('vehicles', uploadPhoto)
  const {takePhoto, choosePhoto, isPicking} = useVehiclePhoto(image => {
    setPhoto(image)
    send({vehicleId, image, onFailure: () => setPhoto(shown => (shown === image ? null : shown))})
  })
  const customizeEmblem = () => openEmblemBuilder(vehicleId, () => setPhoto(null))

  const menu: readonly MenuItem[] = [
    {title: 'Customize Emblem', systemIcon: 'slider.horizontal.3', onPress: customizeEmblem},
    {title: 'Take Photo', systemIcon: 'camera', onPress: takePhoto},
    {
      title: 'Choose Photo',
      systemIcon: 'photo.on.rectangle.angled',
      onPress: () => void choosePhoto(),
    },
  ]
  return {
    /** What the user has chosen last, to be shown in place of the vehicle's picture. */
    photo,
    menu,
    /** The phone's photo library is open. */
    isPicking,
    /** The service does not have the photo yet: what it tells of the vehicle is out of date. */
    isUploading,
  }
}

interface Upload {
  vehicleId: string
  image: string
  onFailure: () => void
}

/** It takes a while: the user hears of a failure also when he has left the page by then. */
const uploadPhoto = ({onFailure, ...photo}: Upload) =>
  whenRefused(updateVehicleImage(photo), (_, responseError) => {
    onFailure()
    const message = 'Unable to save image. Please try again.'
    showConditionalVehicleErrorAlert({responseError, message})
  })
