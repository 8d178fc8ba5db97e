import {without} from 'es-toolkit'

import type {GeoZone} from '@/state/fences/fence'

type ZoneEvent = GeoZone['event'][number]

/** A zone tells of one event at least: switching the last one off switches the other one on. */
export function switchEvent(events: readonly ZoneEvent[], event: ZoneEvent, isOn: boolean) {
  const others = without(events, event)
  if (isOn) return [...others, event]
  const other: ZoneEvent = event === 'EXIT' ? 'ENTER' : 'EXIT'
  return others.length > 0 ? others : [other]
}
