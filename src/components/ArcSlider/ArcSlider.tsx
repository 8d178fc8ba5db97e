import {View, type ViewProps} from 'react-native'

import {useTheme} from '@/themes/useTheme'

import {heightOfArc} from './arc'
import {ArcWidthContext} from './arcWidth'
import {Track} from './Track'

interface ArcSliderProps extends ViewProps {
  width: number
  trackColor?: string
}

/** The half circle of an arc slider, for tracks and handles. Later ones lie over earlier ones. */
export function ArcSlider({children, style, trackColor, width, ...props}: ArcSliderProps) {
  const theme = useTheme()
  return (
    <ArcWidthContext value={width}>
      <View {...props} style={[{width, height: heightOfArc(width)}, style]}>
        <Track fillColor={trackColor ?? theme['surface/cell']} />
        {children}
      </View>
    </ArcWidthContext>
  )
}
