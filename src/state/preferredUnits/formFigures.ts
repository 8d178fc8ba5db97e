import type {PreferredUnits} from './preferredUnits'
import {round} from './round'

type Convert = (value: number) => number

/** Reads a figure of a form as it is stored. While it is still the one that the form began with, that is exactly what
 * was stored before: a rounded figure turned back would come out a little different. */
export const readFigure = (
  shown: number,
  {before, show, store}: {before: number | undefined; show: Convert; store: Convert},
) => (before !== undefined && show(before) === shown ? before : store(shown))

/** A stored distance or speed as the user reads and sets it. */
export const toWholeDistance = (
  miles: number,
  {toPreferredDistance}: Pick<PreferredUnits, 'toPreferredDistance'>,
) => round(0, toPreferredDistance(miles))

/** The same back in miles. */
export const fromWholeDistance = (
  distance: number,
  before: number | undefined,
  units: Pick<PreferredUnits, 'toPreferredDistance' | 'fromPreferredDistance'>,
) =>
  readFigure(distance, {
    before,
    show: miles => toWholeDistance(miles, units),
    store: units.fromPreferredDistance,
  })
