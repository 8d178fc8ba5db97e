import type {Account} from '../types'

/** What a user reads figures in. They are stored in miles, and miles per hour or gallon. */
export type Units = Pick<Account, 'preferredUnits' | 'preferredFuelEconomyUnits'>

const KILOMETRES_PER_MILE = 1.609344
const LITRES_PER_GALLON = 3.785412

const isMetric = ({preferredUnits}: Units) => preferredUnits === 'metric'

/** For speeds too. */
export const inDistance = (miles: number, units: Units) =>
  Math.round(isMetric(units) ? miles * KILOMETRES_PER_MILE : miles)

export const formatSpeed = (mph: number, units: Units) =>
  `${inDistance(mph, units)} ${isMetric(units) ? 'km/h' : 'mph'}`

export const formatDistance = (miles: number, units: Units) =>
  `${inDistance(miles, units)} ${isMetric(units) ? 'kilometers' : 'miles'}`

export function formatFuelEconomy(mpg: number, {preferredFuelEconomyUnits}: Units) {
  const kilometresPerLitre = (mpg * KILOMETRES_PER_MILE) / LITRES_PER_GALLON
  if (preferredFuelEconomyUnits === 'kml') return `${kilometresPerLitre.toFixed(1)} km/l`
  if (preferredFuelEconomyUnits === 'l100km')
    return `${(100 / kilometresPerLitre).toFixed(1)} l/100km`
  return `${mpg.toFixed(1)} mpg`
}
