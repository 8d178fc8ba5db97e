import {isPlainObject, mapValues, omitBy} from 'es-toolkit'

import type {TripSummary} from './trip'

/** Removes events without a position: a device may report them while it has no satellite reception, and a map
 * cannot draw them. */
export const removeEventsWithoutPosition = (summary: TripSummary) =>
  mapValues(omitBy(summary, isUnknown), keepKnown) as unknown as TripSummary

function keepKnown(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter(item => !isUnknown(item)).map(keepKnown)
  return isPlainObject(value) && 'paths' in value
    ? {...value, paths: keepKnown(value.paths)}
    : value
}

function isUnknown(value: unknown): boolean {
  if (value === null) return true
  if (!isPlainObject(value)) return false
  if ('coordinate' in value) return isUnknown(value.coordinate)
  return value.latitude === null || value.longitude === null
}
