/** Everything is stored in miles, gallons and miles per gallon. Speeds are converted like distances. */
const KILOMETERS_PER_MILE = 1.6093439987125
const LITERS_PER_GALLON = 3.78541178
const KILOMETERS_PER_LITER_PER_MPG = 0.4251437075
/** Litres per 100 kilometres and miles per gallon are each this number divided by the other. */
const MPG_TIMES_LITERS_PER_100_KILOMETERS = 235.2145833

export const milesToKilometers = (miles: number) => miles * KILOMETERS_PER_MILE
export const kilometersToMiles = (kilometers: number) => kilometers / KILOMETERS_PER_MILE
export const gallonsToLiters = (gallons: number) => gallons * LITERS_PER_GALLON
export const litersToGallons = (liters: number) => liters / LITERS_PER_GALLON
export const mpgToKML = (mpg: number) => mpg * KILOMETERS_PER_LITER_PER_MPG
export const kmlToMPG = (kml: number) => kml / KILOMETERS_PER_LITER_PER_MPG

/** The largest values of the fuel-economy setting. */
export const FUEL_ECONOMY_ALERT_SETTINGS_MAX = {l100km: 80, mpg: 120} as const
/** Values this low are shown as the end of the range. */
export const MPG_TO_L100KM_MAX_THRESHOLD = 2

export const mpgToLPer100Km = (mpg: number) =>
  mpg <= MPG_TO_L100KM_MAX_THRESHOLD ? FUEL_ECONOMY_ALERT_SETTINGS_MAX.l100km : 100 / mpgToKML(mpg)

export const lPer100KmToMpg = (lPer100Km: number) =>
  lPer100Km > 0
    ? MPG_TIMES_LITERS_PER_100_KILOMETERS / lPer100Km
    : FUEL_ECONOMY_ALERT_SETTINGS_MAX.mpg

// Worklets, because the radius of a geo-zone is shown while a finger changes it.
export const metersToFeetWorklet = (meters: number) => {
  'worklet'
  return meters * 3.28084
}
export const metersToMilesWorklet = (meters: number) => {
  'worklet'
  return meters / 1609.34
}
export const metersToKilometersWorklet = (meters: number) => {
  'worklet'
  return meters / 1000
}
