import type {PreferredUnits} from './preferredUnits'
import {round} from './round'

/** "7.2 mi", or with the unit "miles" as that. */
export const tellDistance = (
  miles: number,
  {toPreferredDistance, toPreferredUnit}: PreferredUnits,
  unit: 'mi' | 'miles' = 'mi',
) => `${round(1, toPreferredDistance(miles))} ${toPreferredUnit(unit)}`

/** "60 mph", or with the unit "MPH" as that. */
export const tellSpeed = (
  mph: number,
  {toPreferredDistance, toPreferredUnit}: PreferredUnits,
  unit: 'mph' | 'MPH' = 'mph',
) => `${round(0, toPreferredDistance(mph))} ${toPreferredUnit(unit)}`
