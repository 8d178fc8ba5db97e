import {Easing, processColor} from 'react-native'

// A browser draws a gradient before it has loaded the code for animations.

type Ease = (progress: number) => number

const easeInOut: Ease = Easing.bezier(0.42, 0, 0.58, 1)

interface ColorStop {
  color: string
  /** The easing of the transition that begins at this stop. */
  easing?: Ease
}

export interface EaseGradientOptions {
  /** By position: fractions of the gradient's length, or indexes from 0. */
  colorStops: Record<number, ColorStop>
  easing?: Ease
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
      colors.push(mix(from.color, to.color, ease(progress)))
      locations.push(from.position + (to.position - from.position) * progress)
    }
  }
  return {colors, locations}
}

/** Screens do not show light in proportion to a colour's value. */
const GAMMA = 2.2

function mix(from: string, to: string, progress: number) {
  const blend = (a: number, b: number) => a + (b - a) * progress
  const [start, end] = [readColor(from), readColor(to)]
  const light = start.light.map((value, index) => blend(value, end.light[index]!))
  const values = light.map(value => Math.round(255 * value ** (1 / GAMMA)))
  return `rgba(${values.join(', ')}, ${blend(start.alpha, end.alpha)})`
}

function readColor(color: string) {
  const argb = Number(processColor(color))
  const [alpha = 0, ...rgb] = [24, 16, 8, 0].map(shift => ((argb >>> shift) & 255) / 255)
  return {alpha, light: rgb.map(value => value ** GAMMA)}
}
