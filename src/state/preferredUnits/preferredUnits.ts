/*
 * Builds the conversions and the label lookup for one user's preferences. Stored figures are in
 * miles, gallons and mpg, so those settings need no arithmetic. Distance and volume follow the
 * unit system, while fuel economy follows its own setting, which allows imperial distances with
 * km/l.
 */
import type {PreferredFuelEconomyUnits as FuelEconomyUnit, UnitSystem} from '../user/account'
import {
  gallonsToLiters,
  kilometersToMiles,
  kmlToMPG,
  litersToGallons,
  lPer100KmToMpg,
  milesToKilometers,
  mpgToKML,
  mpgToLPer100Km,
} from './conversions'
import {PREFERRED_UNIT_LABELS} from './unitLabels'

type Convert = (value: number) => number

/** Converts stored figures to the user's units and back. */
export interface PreferredUnits {
  preferredUnits: UnitSystem
  toPreferredDistance: Convert
  fromPreferredDistance: Convert
  toPreferredVolume: Convert
  fromPreferredVolume: Convert
  toPreferredFuelEconomy: Convert
  fromPreferredFuelEconomy: Convert
  /** Replaces the label of a stored unit ("miles") by that of the preferred one ("kilometers"). */
  toPreferredUnit: (label: string) => string
}

const asItIs: Convert = value => value

const fuelEconomy: Record<FuelEconomyUnit, {to: Convert; from: Convert}> = {
  mpg: {to: asItIs, from: asItIs},
  kml: {to: mpgToKML, from: kmlToMPG},
  l100km: {to: mpgToLPer100Km, from: lPer100KmToMpg},
}

export function createPreferredUnits(
  preferredUnits: UnitSystem = 'imperial',
  fuelEconomyUnit: FuelEconomyUnit = 'mpg',
): PreferredUnits {
  const isImperial = preferredUnits === 'imperial'
  return {
    preferredUnits,
    toPreferredDistance: isImperial ? asItIs : milesToKilometers,
    fromPreferredDistance: isImperial ? asItIs : kilometersToMiles,
    toPreferredVolume: isImperial ? asItIs : gallonsToLiters,
    fromPreferredVolume: isImperial ? asItIs : litersToGallons,
    toPreferredFuelEconomy: fuelEconomy[fuelEconomyUnit].to,
    fromPreferredFuelEconomy: fuelEconomy[fuelEconomyUnit].from,
    toPreferredUnit(label) {
      // The unit system is tried first, then the fuel-economy unit, then the label itself. For
      // metric with l/100km, 'MPG' has no metric entry and becomes 'L/100km'; 'event' has no entry
      // at all and stays.
      const preferred = PREFERRED_UNIT_LABELS[label]
      return preferred?.[preferredUnits] ?? preferred?.[fuelEconomyUnit] ?? label
    },
  }
}
