import {groupBy} from 'es-toolkit'

import {account} from './areas/account'
import {care} from './areas/care'
import {devices} from './areas/devices'
import {impacts} from './areas/impacts'
import {liveMap} from './areas/liveMap'
import {notificationSettings} from './areas/notificationSettings'
import {notifications} from './areas/notifications'
import {shell} from './areas/shell'
import {signIn} from './areas/signIn'
import {trips} from './areas/trips'
import {vehicles} from './areas/vehicles'
import {weather} from './areas/weather'
import type {Stop, Stops} from './Stop'

/** By the areas of `src/screens`. */
const areas = {
  signIn,
  liveMap,
  trips,
  notifications,
  notificationSettings,
  devices,
  vehicles,
  care,
  weather,
  impacts,
  account,
  shell,
}

type Areas = typeof areas
type Listed = {[Area in keyof Areas]: keyof Areas[Area]}[keyof Areas]

/** Here the compiler names whatever can be opened and has no stop. */
const _missing: Record<Exclude<keyof Stops, Listed>, never> = {}

export type ListedStop = Stop & {name: string; area: string}

/** Every screen, overlay and sheet with what it is opened with, area by area. */
export const listedStops: readonly ListedStop[] = Object.entries<Partial<Stops>>(areas).flatMap(
  ([area, lines]) =>
    Object.entries(lines).flatMap(([name, line]) =>
      [line].flat().map((stop: Stop) => ({...stop, name, area})),
    ),
)

/** The stops of the named screens and areas, or all of them. */
export function chooseStops(names: readonly string[], areas: readonly string[]) {
  const known = new Set(listedStops.flatMap(({name, area}) => [name, area]))
  const unknown = [...names, ...areas].filter(word => !known.has(word))
  if (unknown.length > 0) throw new Error(`The tour has no ${unknown.join(', ')}.`)
  if (names.length + areas.length === 0) return listedStops
  return listedStops.filter(({name, area}) => names.includes(name) || areas.includes(area))
}

/** What is opened before a stop, the nearest first. */
export function listBelow({over}: ListedStop): ListedStop[] {
  const below = listedStops.find(({name}) => name === over)
  return below ? [below, ...listBelow(below)] : []
}

/** What one person after the other opens, each in a session of their own. */
export const toursOf = (stops: readonly ListedStop[]) =>
  Object.values(groupBy(stops, ({as}) => as ?? 'morgan')).map(ofPerson => {
    const {as: person = 'morgan'} = ofPerson[0]!
    return {person, as: person === 'nobody' ? undefined : person, stops: ofPerson}
  })
