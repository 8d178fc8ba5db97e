import {openCropper} from 'react-native-image-crop-picker'

import type {CropToCircle} from './cropToCircle.types'
import {nullIfCancelled} from './nullIfCancelled'

export const cropToCircle: CropToCircle = (path, options) =>
  nullIfCancelled(async () => {
    const cropped = await openCropper({
      path,
      mediaType: 'photo',
      cropperCircleOverlay: true,
      showCropGuidelines: false,
      hideBottomControls: true,
      includeBase64: true,
      compressImageMaxWidth: options.maximumWidth,
      compressImageMaxHeight: options.maximumHeight,
      compressImageQuality: options.quality,
      cropperStatusBarLight: false,
      cropperToolbarColor: options.toolbarColor,
      cropperToolbarWidgetColor: options.toolbarWidgetColor,
    })
    return {data: cropped.data ?? '', mime: cropped.mime, path: cropped.path}
  })
