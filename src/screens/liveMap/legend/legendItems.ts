import {formatSpeed} from '@/state/preferredUnits/formatFigures'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import type {SpeedBand} from '@/state/speedBands/actions'
import {DEFAULT_SPEED_BAND_COLOR} from '@/state/trips/trip'
import type {Theme} from '@/themes/themes'

export interface LegendItem {
  color: string
  label: string
}

/** The speed at which each colour begins, the fastest at the top. */
export function toBandItems(bands: readonly SpeedBand[], units: PreferredUnits): LegendItem[] {
  const slowest = {speed: 0, color: DEFAULT_SPEED_BAND_COLOR}
  const isComplete = bands[0]?.speed === 0
  return [...(isComplete ? [] : [slowest]), ...bands]
    .reverse()
    .map(({color, speed}) => ({color, label: formatSpeed(speed, units)}))
}

/** For each colour, by how much the speed limit is exceeded, and from where on the user is notified. */
export function toLimitItems(threshold: number, units: PreferredUnits, theme: Theme): LegendItem[] {
  const far = formatSpeed(threshold, units)
  return [
    {color: theme['generic/red'], label: `${far} over`},
    ...(threshold === 0 ? [] : [{color: theme['generic/black'], label: `0-${far} over`}]),
    {color: theme['generic/blue'], label: 'Unavailable'},
    {color: theme['generic/green'], label: 'Under limit'},
  ]
}
