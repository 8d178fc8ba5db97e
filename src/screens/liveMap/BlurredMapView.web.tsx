import {type StyleProp, View, type ViewStyle} from 'react-native'

import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useTheme} from '@/themes/useTheme'

/** A blurred picture, shown in place of the map. `public/index.html` has it, and shows it before the application. */
export function BlurredMapView({style}: {style?: StyleProp<ViewStyle>}) {
  const theme = useTheme()
  const {width, height} = useWindowDimensions()
  const picture = {
    backgroundImage: `var(--${theme['blurmap/android']})`,
    backgroundSize: 'cover',
    backgroundPosition: 'center',
  }
  return <View style={[{width, height}, picture as ViewStyle, style]} />
}
