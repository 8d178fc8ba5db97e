import {DateTime} from 'luxon'
import {CITY_TIME_ZONE} from '../city/city'
import type {Offset} from '../types'
import {badRequest} from './ServiceError'

/** "-0500" in summer, "-0600" in winter. */
export const offsetAt = (time: number): Offset =>
  DateTime.fromMillis(time, {zone: CITY_TIME_ZONE}).toFormat('ZZZ')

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
