import type {PreferredUnits} from './preferredUnits'
import {round} from './round'

type Convert = (value: number) => number

/** Converts a figure of a form to the stored unit. If the user has not changed the figure, the stored value is
 * returned unchanged: converting the rounded figure back would alter it slightly. */
export const readFigure = (
  shown: number,
  {before, show, store}: {before: number | undefined; show: Convert; store: Convert},
) => (before !== undefined && show(before) === shown ? before : store(shown))

/** Converts a stored distance or speed to the whole number that the user reads and sets. */
export const toWholeDistance = (
  miles: number,
  {toPreferredDistance}: Pick<PreferredUnits, 'toPreferredDistance'>,
) => round(0, toPreferredDistance(miles))

/** Converts such a number back to miles. */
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
