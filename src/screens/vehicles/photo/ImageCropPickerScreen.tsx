import {useEffect} from 'react'
import {View} from 'react-native'

import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {Logger} from '@/platform/logger/Logger'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'

import {cropPhoto} from './cropPhoto'

/** The background of the cropper, which closes together with it. */
export const ImageCropPickerScreen: NavigationComponent = () => {
  const {path, onCropped} = useGlobalNavigationProps('ImageCropPickerScreen')
  const close = useClose('modal')
  const crop = useLatestCallback(async () => {
    try {
      const photo = await cropPhoto(path)
      if (photo) onCropped(photo)
    } catch (failure) {
      Logger.error(failure)
    }
    close()
  })
  useEffect(() => void crop(), [crop])
  return <View style={{flex: 1}} />
}
ImageCropPickerScreen.navigationOptions = {
  name: 'Crop Photo',
  modalPresentationStyle: 'fullScreen',
  modalTransition: 'crossDissolve',
  modal: {swipeToDismiss: false},
}
