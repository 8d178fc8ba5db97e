import {Image, type ImageProps} from 'expo-image'

import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import darkMap from '@/images/blurred-map-dark.jpg'
import lightMap from '@/images/blurred-map-light.jpg'
import {useTheme} from '@/themes/useTheme'

const maps = {'blurred-map-light': lightMap, 'blurred-map-dark': darkMap}

/** A blurred picture, shown in place of the map. */
export function BlurredMapView({style, ...props}: Omit<ImageProps, 'source'>) {
  const theme = useTheme()
  const {width, height} = useWindowDimensions()
  return (
    <Image
      accessibilityLabel=""
      accessibilityIgnoresInvertColors
      contentFit="cover"
      {...props}
      source={maps[theme['blurmap/android']]}
      style={[{width, height}, style]}
    />
  )
}
