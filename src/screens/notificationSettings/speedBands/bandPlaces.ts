import type {Range} from '@/components/Slider/scale'

export const MOST_BANDS = 6

interface Room {
  highest: number
  /** The usual distance between two bands. */
  spacing: number
}

/** The start of a new band above all others; null if there is no room. */
export function nextSpeed(last: number | undefined, {highest, spacing}: Room): number | null {
  if (last === undefined) return 0
  return last > highest - 1 ? null : Math.min(last + spacing, highest)
}

/** The speeds at which a band can begin: at least one unit away from its neighbours. */
export const limitsBetween = (
  previous: number | undefined,
  next: number | undefined,
  highest: number,
): Range => {
  'worklet'
  return [previous === undefined ? 0 : previous + 1, next === undefined ? highest : next - 1]
}
