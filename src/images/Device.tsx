import {Circle, G, Path, Text} from 'react-native-svg'

import {circle, roundedBox} from '@/icons/outlines'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

export const DEVICE_WIDTH = 176
export const DEVICE_HEIGHT = 173

/** The outline of the plug-in device: its body, with the narrower plug above. */
export const DEVICE_OUTLINE =
  'M29 0H147A17 17 0 0 1 164 17V34C164 47 176 47 176 60V156A17 17 0 0 1 159 173H17A17 17 0 0 1 0 156V60C0 47 12 47 12 34V17A17 17 0 0 1 29 0z'

/** Keeps the full width of the line within the outline. */
const INSIDE = 'translate(2 2) scale(0.977)'

function DeviceBody({lineColor}: {lineColor: string}) {
  const theme = useTheme()
  return (
    <Path
      d={DEVICE_OUTLINE}
      transform={INSIDE}
      fill={theme['surface/card']}
      stroke={lineColor}
      strokeWidth={4}
    />
  )
}

interface DeviceFrontProps {
  /** The colour of its light; without one, the light is off. */
  light?: string
}

/** The device in a coordinate system of 176 by 173 units, for larger drawings. */
export function DeviceFront({light}: DeviceFrontProps) {
  const theme = useTheme()
  const lineColor = theme['text/label']
  return (
    <>
      <DeviceBody lineColor={lineColor} />
      <Path
        d="M40 18H136M40 32H136"
        stroke={lineColor}
        strokeWidth={5}
        strokeLinecap="round"
        strokeDasharray="0 13.7"
      />
      <Circle cx={88} cy={110} r={32} fill="none" stroke={light ?? lineColor} strokeWidth={4} />
      <Path d={circle(88, 110, 9)} fill={light ?? 'none'} stroke={light ?? lineColor} />
    </>
  )
}

const IMEI = '350457791000101'

interface DeviceBackProps {
  /** The number of digits to mark, from the end. */
  markedDigits?: number
}

/** The back of the device with its label, in 176 by 173 units. */
export function DeviceBack({markedDigits = 0}: DeviceBackProps) {
  const theme = useTheme()
  const lineColor = theme['text/label']
  const firstMarked = IMEI.length - markedDigits
  // The last six digits are set apart.
  const xOf = (index: number) => 27.5 + index * 7.8 + (index < IMEI.length - 6 ? 0 : 5)
  return (
    <>
      <DeviceBody lineColor={lineColor} />
      <Path d="M62 22H114" stroke={lineColor} strokeWidth={4} strokeLinecap="round" />
      <Path
        d={roundedBox(16, 62, 144, 92, 8)}
        fill={theme['generic/white']}
        stroke={lineColor}
        strokeWidth={2}
      />
      <Path d={BARS} fill={theme['generic/black']} />
      {markedDigits > 0 && (
        <Path
          d={roundedBox(xOf(firstMarked) - 2, 123, xOf(IMEI.length) - xOf(firstMarked) + 4, 20, 5)}
          fill={theme['generic/blue']}
        />
      )}
      <G fontFamily={fonts.helveticaNowBold} fontSize={12} textAnchor="middle">
        {[...IMEI].map((digit, index) => (
          <Text
            key={index}
            x={xOf(index) + 3.9}
            y={137.5}
            fill={index < firstMarked ? theme['generic/black'] : theme['generic/white']}
          >
            {digit}
          </Text>
        ))}
      </G>
    </>
  )
}

/** The widths of bars and gaps, alternating. */
const BARS = [
  2, 2, 4, 2, 2, 4, 2, 2, 6, 2, 2, 2, 4, 4, 2, 2, 2, 4, 6, 2, 2, 2, 4, 2, 2, 4, 2, 2, 4, 2, 6, 2, 2,
  4, 2, 2, 4,
].reduce(
  ({x, path}, width, index) => ({
    x: x + width,
    path: index % 2 === 0 ? `${path}M${x} 76h${width}v38h${-width}z` : path,
  }),
  {x: 35, path: ''},
).path
