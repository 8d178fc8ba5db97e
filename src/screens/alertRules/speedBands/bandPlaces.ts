import {differenceBy} from 'es-toolkit'

import type {Range} from '@/components/Slider/scale'

export const MOST_BANDS = 6

/** One more than there can be bands. */
export const defaultSpeedBandsColors = [
  {name: 'Orange', color: '#ff9001'},
  {name: 'Green', color: '#68b01b'},
  {name: 'Blue', color: '#0054ff'},
  {name: 'Pink', color: '#ff01ee'},
  {name: 'Red', color: '#ff0104'},
  {name: 'Purple', color: '#663ab7'},
  {name: 'Black', color: '#000000'},
] as const

/** The first of them that no band has yet. */
export const getNextColor = (bands: readonly {color: string}[]): string =>
  differenceBy(defaultSpeedBandsColors, bands, ({color}: {color: string}) => color)[0]!.color

interface Room {
  highest: number
  /** From one band to the next, where there is as much room. */
  spacing: number
}

/** Where a band above all others begins; null when the last one leaves no room. */
export function nextSpeed(last: number | undefined, {highest, spacing}: Room): number | null {
  if (last === undefined) return 0
  return last > highest - 1 ? null : Math.min(last + spacing, highest)
}

/** Where a band can begin between its neighbours: they are at least one unit apart. */
export const limitsBetween = (
  previous: number | undefined,
  next: number | undefined,
  highest: number,
): Range => {
  'worklet'
  return [previous === undefined ? 0 : previous + 1, next === undefined ? highest : next - 1]
}
