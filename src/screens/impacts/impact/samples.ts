import {isNil} from 'es-toolkit'

import {isKnownPosition} from '@/components/Map/boundingCorners'
import type {Coordinate} from '@/components/Map/map.types'
import {formatDate} from '@/platform/dates/dates'
import {pluralizeByCount} from '@/platform/text/pluralizeByCount'
import type {ImpactSummary} from '@/state/incidentDetection/actions'
import {formatSpeed} from '@/state/preferredUnits/formatFigures'
import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {round} from '@/state/preferredUnits/round'

const TITLES = [
  '2s Before Impact',
  '1s Before Impact',
  'Possible Impact',
  '1s After Impact',
  '2s After Impact',
] as const

/** The vehicle at one of the moments around an impact. */
export interface Sample {
  title: (typeof TITLES)[number]
  coordinate: Coordinate
  heading: number
  /** Miles per hour. */
  speed: number | undefined
  /** In the local time of the place. */
  time: string | undefined
}

/** The moments at which the vehicle's position is known. */
export const toSamples = ({gps = [], obdSpeed = [], time = []}: ImpactSummary): Sample[] =>
  TITLES.flatMap((title, index) => {
    const place = gps[index]
    if (!isKnownPosition(place)) return []
    const {heading, latitude, longitude} = place
    const moment = time[index]
    return {
      title,
      coordinate: {latitude, longitude},
      heading,
      speed: obdSpeed[index] ?? undefined,
      time: moment ? formatDate(moment.timestamp, 'timeWithSeconds', moment.offset) : undefined,
    }
  })

/** "31 to 0 mph in 2 seconds": the speed before and at the impact. */
export function formatSpeedChange(
  {obdSpeed = [], time = []}: ImpactSummary,
  units: PreferredUnits,
) {
  const [before, , atImpact] = obdSpeed
  if (isNil(before) || isNil(atImpact)) return undefined
  const change = `${round(0, units.toPreferredDistance(before))} to ${formatSpeed(atImpact, units)}`
  const [start, , end] = time
  if (!start || !end) return change
  const seconds = Math.trunc((Date.parse(end.timestamp) - Date.parse(start.timestamp)) / 1000)
  return `${change} in ${seconds} ${pluralizeByCount(seconds)('second')}`
}

/** "Possible left front side impact". Some sides already end with "side". */
export const formatSide = ({side = ''}: ImpactSummary) =>
  ['Possible', side, !side || side.endsWith('side') ? '' : 'side', 'impact']
    .filter(Boolean)
    .join(' ')

/** The vehicle's position just before the impact, which is the place given to others. */
export const findImpactPosition = ({gps: [earlier, place] = []}: ImpactSummary) =>
  [place, earlier].find(isKnownPosition)
