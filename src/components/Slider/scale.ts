export type Range = readonly [lowest: number, highest: number]

/** The values that a slider can have. */
export interface Scale {
  range: Range
  /** Values are multiples of it, or the ends of the range. Without it, every value is possible. */
  step?: number
}

/** The nearest possible value. */
export const fitToScale = (value: number, {range: [lowest, highest], step}: Scale) => {
  'worklet'
  const stepped = step ? Math.round(value / step) * step : value
  return Math.max(lowest, Math.min(highest, stepped))
}

/** By how much an arrow key changes the value. */
export const keyStep = ({range: [lowest, highest], step}: Scale) => {
  'worklet'
  return step ?? (highest - lowest) / 100
}
