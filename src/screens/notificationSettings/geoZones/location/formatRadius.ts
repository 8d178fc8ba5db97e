import {
  metersToFeetWorklet,
  metersToKilometersWorklet,
  metersToMilesWorklet,
} from '@/state/preferredUnits/conversions'

/** The largest values shown in the smaller unit. */
const MOST_FEET = 500
const MOST_METRES = 100

function formatLongRadius(distance: number, unit: string) {
  'worklet'
  const rounded = distance.toFixed(2)
  return rounded === '1.00' ? `1 ${unit}` : `${rounded} ${unit}s`
}

/** "492 Feet" or "0.10 Miles" */
export function formatRadius(metres: number, system: 'imperial' | 'metric') {
  'worklet'
  if (system === 'metric') {
    return metres <= MOST_METRES
      ? `${Math.round(metres)} Meters`
      : formatLongRadius(metersToKilometersWorklet(metres), 'Kilometer')
  }
  const feet = metersToFeetWorklet(metres)
  return feet <= MOST_FEET
    ? `${Math.round(feet)} Feet`
    : formatLongRadius(metersToMilesWorklet(metres), 'Mile')
}
