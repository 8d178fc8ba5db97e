import {DateTime, IANAZone} from 'luxon'

import {CITY_TIME_ZONE} from '../city/city'
import type {Offset} from '../types'
import {badRequest} from './ServiceError'

/** "-0500" in summer, "-0600" in winter. */
export const offsetAt = (time: number): Offset =>
  DateTime.fromMillis(time, {zone: CITY_TIME_ZONE}).toFormat('ZZZ')

/** No clock changes within a quarter of an hour. */
const QUARTER = 15 * 60_000
/** Minutes east of Greenwich, by zone and quarter. Looking one up takes longer than all else about a point of a
 * trip. */
const offsets = new Map<string, Map<number, number>>()

function offsetIn(zone: string, time: number): number {
  const quarter = Math.floor(time / QUARTER)
  const ofZone = offsets.get(zone) ?? new Map<number, number>()
  const offset = ofZone.get(quarter) ?? IANAZone.create(zone).offset(quarter * QUARTER)
  offsets.set(zone, ofZone.set(quarter, offset))
  return offset
}

/** What a clock shows there: the day of the week, from Sunday as 0, and the second of the day. */
export function clockIn(zone: string, time: number) {
  const shown = new Date(time + offsetIn(zone, time) * 60_000)
  return {
    day: shown.getUTCDay(),
    second: shown.getUTCHours() * 3600 + shown.getUTCMinutes() * 60 + shown.getUTCSeconds(),
  }
}

/** Minutes east of Greenwich. A bare "+" in an address arrives as a blank. */
export function readOffset(text: string | undefined): number {
  const match = /^([ +-]?)(\d\d):?(\d\d)$/.exec(text ?? '+0000')
  if (!match) throw badRequest(`"${text}" is no offset like -0500`)
  const minutes = Number(match[2]) * 60 + Number(match[3])
  return match[1] === '-' ? -minutes : minutes
}

/** The day on the calendar at that offset; the month counts from 0. */
export function localDay(time: number, offsetMinutes: number) {
  const shifted = new Date(time + offsetMinutes * 60_000)
  return {
    year: shifted.getUTCFullYear(),
    month: shifted.getUTCMonth(),
    day: shifted.getUTCDate(),
    startsAt:
      Date.UTC(shifted.getUTCFullYear(), shifted.getUTCMonth(), shifted.getUTCDate()) -
      offsetMinutes * 60_000,
  }
}
