import {View} from 'react-native'
import Svg, {Path} from 'react-native-svg'

import {sign} from '@/platform/accessibility/sign'

interface WordmarkProps {
  color: string
  width?: number
  height?: number
}

/** The application's logo, in the largest size that fits. */
export const Wordmark = ({color, width = 100, height = 21.7}: WordmarkProps) => (
  <View {...sign('Quorvel')}>
    <Svg width={width} height={height} viewBox="0 0 174 38">
      <Path
        d={LETTERS}
        fill="none"
        stroke={color}
        strokeWidth={5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path d="M69.5 19.5a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0-7 0z" fill={color} />
    </Svg>
  </View>
)

const LETTERS = [
  'M22 10v25.5M22 19.5a9.5 9.5 0 1 1-19 0a9.5 9.5 0 1 1 19 0z',
  'M34 10v10.5a8.5 8.5 0 0 0 17 0M51 10v19',
  'M82.5 19.5a9.5 9.5 0 1 1-19 0a9.5 9.5 0 1 1 19 0z',
  'M95 10v19M95 19a9 9 0 0 1 9-9h1.5',
  'M113 10l9 19l9-19',
  'M140.5 19.5h19a9.5 9.5 0 1 0-2.8 6.7',
  'M171 2.5V29',
].join('')
