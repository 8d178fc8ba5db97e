import {Dimensions, PixelRatio} from 'react-native'

import {
  DEFAULT_TOP_BAR_BACKGROUND_COLOR,
  DEFAULT_TOP_BAR_TITLE_COLOR,
} from '@/navigation/options/defaultNavigationOptions'
import {cropToCircle} from '@/platform/photos/cropToCircle'

/** Lets the user crop a photo to the circle in which vehicles are shown. Null if he cancels. */
export function cropPhoto(path: string) {
  const {width, height} = Dimensions.get('window')
  return cropToCircle(path, {
    maximumWidth: PixelRatio.getPixelSizeForLayoutSize(width),
    maximumHeight: PixelRatio.getPixelSizeForLayoutSize(height),
    quality: 0.8,
    toolbarColor: DEFAULT_TOP_BAR_BACKGROUND_COLOR,
    toolbarWidgetColor: DEFAULT_TOP_BAR_TITLE_COLOR,
  })
}
