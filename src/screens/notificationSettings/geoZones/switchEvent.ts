import {without} from 'es-toolkit'

import type {GeoZone} from '@/state/fences/fence'

type ZoneEvent = GeoZone['event'][number]

/** A geo-zone needs at least one event: switching off the last one switches on the other. */
export function switchEvent(events: readonly ZoneEvent[], event: ZoneEvent, isOn: boolean) {
  const others = without(events, event)
  if (isOn) return [...others, event]
  const other: ZoneEvent = event === 'EXIT' ? 'ENTER' : 'EXIT'
  return others.length > 0 ? others : [other]
}
