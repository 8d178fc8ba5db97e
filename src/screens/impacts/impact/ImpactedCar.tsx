import Svg, {Circle, Path} from 'react-native-svg'

import {useTheme} from '@/themes/useTheme'

const WIDTH = 45
const HEIGHT = 96.4285714305
/** The radius of the largest ripple. */
const REACH = 21

/** The positions of the sides on the drawing of the car, whose front is at the top. */
const PLACES: Readonly<Record<string, readonly [x: number, y: number]>> = {
  'left front': [0, 0],
  'center front': [WIDTH / 2, 0],
  'right front': [WIDTH, 0],
  'left side': [0, HEIGHT / 2],
  'right side': [WIDTH, HEIGHT / 2],
  'left rear': [0, HEIGHT],
  'center rear': [WIDTH / 2, HEIGHT],
  'right rear': [WIDTH, HEIGHT],
}

/** The windows are holes in the body. */
const CAR = [
  'M10 2.4Q22.5 -1.6 35 2.4Q41.6 5 42.5 17V80Q42.5 91 36 94Q22.5 98.4 9 94Q2.5 91 2.5 80V17Q3.4 5 10 2.4z',
  'M0 33.5L3 31.5V36L0.8 36.4zM45 33.5L42 31.5V36L44.2 36.4z',
  'M7 31.5Q22.5 23 38 31.5L34.4 42Q22.5 38.6 10.6 42z',
  'M8.6 81Q22.5 87.4 36.4 81L33.8 73Q22.5 75.6 11.2 73z',
  'M5.6 36L9 45.6V55.4L5.6 56.4zM39.4 36L36 45.6V55.4L39.4 56.4z',
  'M5.6 59.4L9 58.4V70L5.9 76zM39.4 59.4L36 58.4V70L39.1 76z',
].join('')

interface ImpactedCarProps {
  side: string | undefined
}

/** A car from above with a mark where it was hit. Hidden from screen readers, because the text beside it says
 * the same. */
export function ImpactedCar({side}: ImpactedCarProps) {
  const theme = useTheme()
  const width = WIDTH + 2 * REACH
  const height = HEIGHT + 2 * REACH
  return (
    <Svg
      aria-hidden
      width={width}
      height={height}
      viewBox={`${-REACH} ${-REACH} ${width} ${height}`}
    >
      <Path d={CAR} fill={theme['marker/primary']} fillRule="evenodd" />
      {side && <Hit place={PLACES[side] ?? PLACES['center front']!} />}
    </Svg>
  )
}

function Hit({place: [x, y]}: {place: readonly [x: number, y: number]}) {
  const fill = useTheme()['marker/impact']
  return (
    <>
      <Circle cx={x} cy={y} r={REACH} fill={fill} fillOpacity={0.15} />
      <Circle cx={x} cy={y} r={15} fill={fill} fillOpacity={0.3} />
      <Circle cx={x} cy={y} r={9} fill={fill} />
    </>
  )
}
