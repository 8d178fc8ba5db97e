import {toWholeDistance} from './formFigures'
import type {PreferredUnits} from './preferredUnits'
import {round} from './round'

/** "7.2 mi", or "7.2 miles" with that unit. */
export const formatDistance = (
  miles: number,
  {toPreferredDistance, toPreferredUnit}: PreferredUnits,
  unit: 'mi' | 'miles' = 'mi',
) => `${round(1, toPreferredDistance(miles))} ${toPreferredUnit(unit)}`

/** "12,345", or "12.345" on a phone whose region writes it so, but always with the digits of the words around it. */
export const formatWholeDistance = (miles: number, units: PreferredUnits) =>
  toWholeDistance(miles, units).toLocaleString(undefined, {numberingSystem: 'latn'})

/** An odometer reading: "12,345 miles", or "12,345 mi" with that unit. */
export const formatOdometer = (
  miles: number,
  units: PreferredUnits,
  unit: 'mi' | 'miles' = 'miles',
) => `${formatWholeDistance(miles, units)} ${units.toPreferredUnit(unit)}`

/** "60 mph", or "60 MPH" with that unit. */
export const formatSpeed = (mph: number, units: PreferredUnits, unit: 'mph' | 'MPH' = 'mph') =>
  `${toWholeDistance(mph, units)} ${units.toPreferredUnit(unit)}`

/** "1.25 gallons" */
export const formatFuel = (gallons: number, {toPreferredUnit, toPreferredVolume}: PreferredUnits) =>
  `${round(2, toPreferredVolume(gallons))} ${toPreferredUnit('gallons')}`

/** "27.4 mpg" */
export const formatFuelEconomy = (
  mpg: number,
  {toPreferredFuelEconomy, toPreferredUnit}: PreferredUnits,
) => `${round(1, toPreferredFuelEconomy(mpg))} ${toPreferredUnit('mpg')}`
