import Svg, {Path} from 'react-native-svg'

import {type Drawing, drawings, type IconName} from './drawings'

interface IconProps {
  name: IconName
  color: string
  /** Width in points; the height follows from the drawing. */
  size?: number
  /** The width of lines in points, for icons that are drawn much larger than intended. */
  lineWidth?: number
}

/** An icon in one colour. Hidden from screen readers: the control that contains it has the label. */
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
