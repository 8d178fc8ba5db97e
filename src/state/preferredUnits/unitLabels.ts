import type {PreferredFuelEconomyUnits, UnitSystem} from '../user/account'

/** The labels that replace those of the stored units, by preference. */
export const PREFERRED_UNIT_LABELS: Readonly<
  Record<string, Partial<Record<UnitSystem | PreferredFuelEconomyUnits, string>>>
> = {
  MPH: {metric: 'KM/H'},
  mph: {metric: 'km/h'},
  Mile: {metric: 'Kilometer'},
  Miles: {metric: 'Kilometers'},
  MILE: {metric: 'KILOMETER'},
  MILES: {metric: 'KILOMETERS'},
  mile: {metric: 'kilometer'},
  miles: {metric: 'kilometers'},
  mi: {metric: 'km'},
  'MPH/s': {metric: 'KPH/s'},
  'mph/s': {metric: 'kph/s'},
  Gallon: {metric: 'Liter'},
  Gallons: {metric: 'Liters'},
  GALLON: {metric: 'LITER'},
  GALLONS: {metric: 'LITERS'},
  gallon: {metric: 'liter'},
  gallons: {metric: 'liters'},
  mileage: {metric: 'kilometerage'},
  Mileage: {metric: 'Kilometerage'},
  MPG: {kml: 'km/L', l100km: 'L/100km'},
  mpg: {kml: 'km/l', l100km: 'l/100km'},
  'Miles per Gallon': {kml: 'Kilometers per Liter', l100km: 'Liters per 100 Kilometers'},
}
