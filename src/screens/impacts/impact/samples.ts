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
  /** On the clock of the place. */
  time: string | undefined
}

/** The moments of which it is known where the vehicle was. */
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
      speed: obdSpeed[index],
      time: moment && formatDate(moment.timestamp, 'timeWithSeconds', moment.offset),
    }
  })

/** "31 to 0 mph in 2 seconds", from before the impact to the impact itself. */
export function formatSpeedChange(
  {obdSpeed = [], time = []}: ImpactSummary,
  units: PreferredUnits,
) {
  const [before, , atImpact] = obdSpeed
  if (before === undefined || atImpact === undefined) return undefined
  const change = `${round(0, units.toPreferredDistance(before))} to ${formatSpeed(atImpact, units)}`
  const [start, , end] = time
  if (!start || !end) return change
  const seconds = Math.trunc((Date.parse(end.timestamp) - Date.parse(start.timestamp)) / 1000)
  return `${change} in ${seconds} ${pluralizeByCount(seconds)('second')}`
}

/** "Possible left front side impact". Some sides already say that they are one. */
export const formatSide = ({side = ''}: ImpactSummary) =>
  ['Possible', side, !side || side.endsWith('side') ? '' : 'side', 'impact']
    .filter(Boolean)
    .join(' ')

/** Where the vehicle was just before the impact: what others are told as its place. */
export const placeOf = ({gps: [earlier, place] = []}: ImpactSummary) =>
  [place, earlier].find(isKnownPosition)
