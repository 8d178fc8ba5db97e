export type Range = readonly [lowest: number, highest: number]

/** Which values a slider can have. */
export interface Scale {
  range: Range
  /** The values are multiples of it, and the ends of the range. Without it there is no value in between that
   * could not be chosen. */
  step?: number
}

/** The nearest value that the slider can have. */
export const fitToScale = (value: number, {range: [lowest, highest], step}: Scale) => {
  'worklet'
  const stepped = step ? Math.round(value / step) * step : value
  return Math.max(lowest, Math.min(highest, stepped))
}

/** How far one press of an arrow key goes. */
export const keyStep = ({range: [lowest, highest], step}: Scale) => {
  'worklet'
  return step ?? (highest - lowest) / 100
}
