import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'

/** "12,345 miles" */
export const tellOdometer = (
  miles: number | undefined | null,
  {toPreferredDistance, toPreferredUnit}: PreferredUnits,
) =>
  miles === undefined || miles === null
    ? 'Unknown'
    : `${Math.round(toPreferredDistance(miles)).toLocaleString()} ${toPreferredUnit('miles')}`
