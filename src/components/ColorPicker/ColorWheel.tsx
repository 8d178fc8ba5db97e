import Svg, {Circle, Path, RadialGradient, Stop} from 'react-native-svg'

const SECTORS = 36
const RADIUS = 50

/** A sector a little wider than its share, so that no gap shows between two. */
function sector(index: number): string {
  const angle = (step: number) => ((step / SECTORS) * 2 - 0.5) * Math.PI
  const point = (step: number) =>
    `${RADIUS + RADIUS * Math.cos(angle(step))} ${RADIUS + RADIUS * Math.sin(angle(step))}`
  return `M${RADIUS} ${RADIUS} L${point(index)} A${RADIUS} ${RADIUS} 0 0 1 ${point(index + 1.2)} Z`
}

const sectors = Array.from({length: SECTORS}, (_, index) => ({
  shape: sector(index),
  color: `hsl(${(index * 360) / SECTORS}, 100%, 50%)`,
}))

/** All hues in a circle, paler in the middle, where a label can be read. */
export const ColorWheel = ({size}: {size: number}) => (
  <Svg aria-hidden width={size} height={size} viewBox={`0 0 ${2 * RADIUS} ${2 * RADIUS}`}>
    <RadialGradient id="pale">
      <Stop offset="0.3" stopColor="#ffffff" stopOpacity="0.85" />
      <Stop offset="0.9" stopColor="#ffffff" stopOpacity="0" />
    </RadialGradient>
    {sectors.map(({color, shape}) => (
      <Path key={color} d={shape} fill={color} />
    ))}
    <Circle cx={RADIUS} cy={RADIUS} r={RADIUS} fill="url(#pale)" />
  </Svg>
)
