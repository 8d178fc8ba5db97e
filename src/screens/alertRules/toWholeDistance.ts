import type {PreferredUnits} from '@/state/preferredUnits/preferredUnits'
import {round} from '@/state/preferredUnits/round'

/** A stored distance or speed as the user sets it. */
export const toWholeDistance = (miles: number, {toPreferredDistance}: PreferredUnits) =>
  round(0, toPreferredDistance(miles))
