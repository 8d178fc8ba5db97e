import {type CSSProperties, useCallback, useLayoutEffect, useRef} from 'react'
import {useAnimatedReaction} from 'react-native-reanimated'

import {useSurface} from './browser/surface'
import type {AnimatedPolylineProps} from './map.types'

/** A short line that changes in every frame. It is drawn above the map, because sending it to the map each time
 * would take four times as long. */
export function AnimatedPolyline({line, strokeWidth}: AnimatedPolylineProps) {
  const {pane} = useSurface()
  const drawing = useRef<SVGPolylineElement>(null)
  const draw = useCallback(() => {
    const {coordinates, strokeColor} = line.get()
    const points = coordinates.map(coordinate => pane.pointFor(coordinate))
    drawing.current?.setAttribute('points', points.map(({x, y}) => `${x},${y}`).join(' '))
    drawing.current?.setAttribute('stroke', strokeColor)
  }, [line, pane])
  useLayoutEffect(() => pane.keepPlaced(draw), [draw, pane])
  useAnimatedReaction(
    () => line.get(),
    () => draw(),
    [draw, line],
  )
  return (
    <svg width={1} height={1} style={belowMarkers}>
      <polyline
        ref={drawing}
        fill="none"
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  )
}

const belowMarkers: CSSProperties = {position: 'absolute', overflow: 'visible', zIndex: -1}
