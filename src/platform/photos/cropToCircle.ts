import {openCropper} from 'react-native-image-crop-picker'

import type {CropToCircle} from './cropToCircle.types'

export const cropToCircle: CropToCircle = async (path, options) => {
  try {
    const {
      data,
      mime,
      path: cropped,
    } = await openCropper({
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
    return {data: data ?? '', mime, path: cropped}
  } catch (failure) {
    if (isCancellation(failure)) return null
    throw failure
  }
}

const isCancellation = (failure: unknown) =>
  failure instanceof Error &&
  'code' in failure &&
  String(failure.code).toLowerCase() === 'e_picker_cancelled'
