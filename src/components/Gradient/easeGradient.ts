import {type EasingFunction, interpolateColor} from 'react-native-reanimated'

import {easeInOut} from '@/components/Motion/easings'

interface ColorStop {
  color: string
  /** The easing of the transition that begins at this stop. */
  easing?: EasingFunction
}

export interface EaseGradientOptions {
  /** By position: fractions of the gradient's length, or indexes from 0. */
  colorStops: Record<number, ColorStop>
  easing?: EasingFunction
  extraColorStopsPerTransition?: number
}

/** Turns a few colours into the many of a gradient that changes along a curve: the start and end of a plain
 * gradient are visible as edges. */
export function easeGradient({
  colorStops,
  easing = easeInOut,
  extraColorStopsPerTransition = 12,
}: EaseGradientOptions) {
  const colors: string[] = []
  const locations: number[] = []
  const stops = Object.entries(colorStops)
    .map(([position, stop]) => ({...stop, position: Number(position)}))
    .sort((a, b) => a.position - b.position)

  for (const [index, to] of stops.entries()) {
    const from = stops[index - 1]
    if (!from) continue
    const ease = from.easing ?? easing
    const steps = extraColorStopsPerTransition + 1
    for (let step = 0; step <= steps; step++) {
      const progress = step / steps
      colors.push(interpolateColor(ease(progress), [0, 1], [from.color, to.color]))
      locations.push(from.position + (to.position - from.position) * progress)
    }
  }
  return {colors, locations}
}
