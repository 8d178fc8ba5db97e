import {StyleSheet, View} from 'react-native'
import Svg, {Path, Text, TextPath} from 'react-native-svg'

import {heightOfArc, outlineOfArc} from '@/components/ArcSlider/arc'
import {useArcWidth} from '@/components/ArcSlider/arcWidth'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

/** Placed beside the rounded end of the track and the handle. */
const labels = [
  {id: 'within-speed-limit', text: 'LIMIT', from: 0, to: 0.18},
  {id: 'above-speed-limit', text: 'ALERT', from: 0.82, to: 1},
]

/** Labels for the colours at the ends of the arc. */
export function SpeedLimitLabels() {
  const theme = useTheme()
  const width = useArcWidth()
  return (
    <View aria-hidden style={styles.layer}>
      <Svg width={width} height={heightOfArc(width)}>
        {labels.map(({id, text, from, to}) => [
          <Path key="line" id={id} d={outlineOfArc(width, from, to)} fill="none" />,
          <Text
            key="text"
            dy={4}
            fill={theme['generic/black']}
            fontFamily={fonts.helveticaNowBold}
            fontSize={12}
            textAnchor="middle"
          >
            <TextPath href={`#${id}`} startOffset="50%">
              {text}
            </TextPath>
          </Text>,
        ])}
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {position: 'absolute', top: 0, left: 0, pointerEvents: 'none'},
})
