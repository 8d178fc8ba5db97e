import {useState} from 'react'

import type {MenuItem} from '@/platform/dialogs/dialogs.types'
import {useLatestRun} from '@/state/requests/useLatestRun'

import {openEmblemBuilder} from '../emblem/openEmblemBuilder'
import {uploadPhoto} from '../photo/uploadPhoto'
import {useVehiclePhoto} from '../photo/useVehiclePhoto'

/** Lets the user change the picture on the vehicle's page. */
export function useVehiclePicture(vehicleId: string) {
  const [photo, setPhoto] = useState<string | null>(null)
  const [isUploading, setIsUploading] = useState(false)
  const {run} = useLatestRun()
  const {takePhoto, choosePhoto, isPicking} = useVehiclePhoto(vehicleId, image =>
    run(async request => {
      setPhoto(image)
      setIsUploading(true)
      const {kind} = await request(uploadPhoto({vehicleId, image}))
      setIsUploading(false)
      if (kind !== 'success') setPhoto(shown => (shown === image ? null : shown))
    }),
  )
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
    /** The photo that the user has just selected, until the service has it. */
    photo,
    menu,
    /** Whether the phone's photo library is open. */
    isPicking,
    /** Whether the photo is being uploaded. Until then the vehicle's own picture is out of date. */
    isUploading,
  }
}
