import {Extrapolation, interpolate} from 'react-native-reanimated'

import {fitToScale, type Range, type Scale} from '@/components/Slider/scale'

/** The arc is the upper half of a circle. Positions on it are fractions of its length, from the left end. */
interface ArcScale extends Scale {
  /** The fractions between which the values lie. */
  movementRange: Range
}

export const ARC_STROKE_WIDTH = 44
/** Antialiased edges need a little more room than the arc. */
const EDGE = 1

export const heightOfArc = (width: number) => width / 2 + ARC_STROKE_WIDTH / 2 + EDGE

/** In points from the slider's top left corner. */
export const pointOnArc = (width: number, fraction: number) => {
  'worklet'
  const angle = Math.PI * (1 - fraction)
  const radius = (width - ARC_STROKE_WIDTH) / 2
  return {x: width / 2 + radius * Math.cos(angle), y: width / 2 - radius * Math.sin(angle)}
}

/** The fraction nearest to a point. Below the arc it is one of the ends. */
export const fractionAtPoint = (width: number, x: number, y: number) => {
  'worklet'
  return 1 - Math.atan2(Math.max(0, width / 2 - y), x - width / 2) / Math.PI
}

export const fractionOfValue = (value: number, {movementRange, ...scale}: ArcScale) => {
  'worklet'
  return interpolate(fitToScale(value, scale), scale.range, movementRange, Extrapolation.CLAMP)
}

export const valueAtFraction = (fraction: number, {movementRange, ...scale}: ArcScale) => {
  'worklet'
  return fitToScale(interpolate(fraction, movementRange, scale.range, Extrapolation.CLAMP), scale)
}

/** The path of a part of the arc; undefined if it has no length. */
export const outlineOfArc = (width: number, from: number, to: number) => {
  'worklet'
  const [start, end] = [Math.max(0, from), Math.min(1, to)]
  if (!(start < end)) return 'M0 0'
  const [first, last] = [pointOnArc(width, start), pointOnArc(width, end)]
  const radius = (width - ARC_STROKE_WIDTH) / 2
  return `M${first.x} ${first.y}A${radius} ${radius} 0 0 1 ${last.x} ${last.y}`
}
