import Svg, {Path} from 'react-native-svg'

import {type Drawing, drawings, type IconName} from './drawings'

interface IconProps {
  name: IconName
  color: string
  /** Width in points; the height follows from the drawing. */
  size?: number
  /** Line width in points, for icons drawn much larger than they are at home. */
  lineWidth?: number
}

/** A drawing in one colour. It says nothing to a screen reader: what it stands on has the name. */
export function Icon({name, color, size, lineWidth}: IconProps) {
  const drawing: Drawing = {lineWidth: 2, ...drawings[name]}
  const [homeWidth, homeHeight] = drawing.size
  const width = size ?? homeWidth
  return (
    <Svg
      aria-hidden
      width={width}
      height={(width * homeHeight) / homeWidth}
      viewBox={`0 0 ${homeWidth} ${homeHeight}`}
      fill="none"
    >
      {drawing.areas && <Path d={drawing.areas} fill={color} fillRule="evenodd" />}
      {drawing.lines && (
        <Path
          d={drawing.lines}
          stroke={color}
          strokeWidth={lineWidth ? (lineWidth * homeWidth) / width : drawing.lineWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </Svg>
  )
}
