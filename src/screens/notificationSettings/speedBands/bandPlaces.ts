import {differenceBy} from 'es-toolkit'

import type {Range} from '@/components/Slider/scale'

export const MOST_BANDS = 6

/** One colour more than the largest number of bands. */
export const defaultSpeedBandsColors = [
  {name: 'Orange', color: '#ff9001'},
  {name: 'Green', color: '#68b01b'},
  {name: 'Blue', color: '#0054ff'},
  {name: 'Pink', color: '#ff01ee'},
  {name: 'Red', color: '#ff0104'},
  {name: 'Purple', color: '#663ab7'},
  {name: 'Black', color: '#000000'},
] as const

/** The first of these colours that no band uses. */
export const getNextColor = (bands: readonly {color: string}[]): string =>
  differenceBy(defaultSpeedBandsColors, bands, ({color}: {color: string}) => color)[0]!.color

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
