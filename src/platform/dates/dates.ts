import {DateTime, FixedOffsetZone, Settings} from 'luxon'

import {now} from '../clock/clock'

// Otherwise dates have the digits and the calendar of the phone's region, in whatever language they are written.
Settings.defaultLocale = 'en-US'

/** Date formats, named after what they show. */
const formats = {
  /** 09/04/2026 */
  date: 'MM/dd/yyyy',
  /** 9/4/2026 */
  shortDate: 'M/d/yyyy',
  /** 9/4/26 */
  briefDate: 'M/d/yy',
  /** 9/4/26 - 8:30 PM */
  briefDateAndTime: 'M/d/yy - h:mm a',
  /** September 4, 2026 */
  longDate: 'MMMM d, yyyy',
  /** September 4, 2026 8:30 PM */
  longDateAndTime: 'MMMM d, yyyy h:mm a',
  /** 8:30 PM */
  time: 'h:mm a',
  /** 8:30:25 PM */
  timeWithSeconds: 'h:mm:ss a',
  /** Friday, September 4 */
  weekday: 'EEEE, MMMM d',
  /** Sep 4 */
  monthAndDay: 'MMM d',
  /** Sep 2026 */
  monthAndYear: 'MMM yyyy',
  /** September 2026 */
  longMonthAndYear: 'MMMM yyyy',
  /** 2026-09-04, as a browser's field for dates has it */
  dateField: 'yyyy-MM-dd',
  /** 20:30, as a browser's field for times has it */
  timeField: 'HH:mm',
  /** -0500 */
  offset: 'ZZZ',
} as const

export type DateFormat = keyof typeof formats

/** Milliseconds, or a text in the form of ISO 8601. */
export type Moment = Date | number | string

/** Without an offset from UTC ("-0500") the date is formatted in the phone's time zone. */
export const formatDate = (moment: Moment, format: DateFormat, utcOffset?: string) =>
  toDateTime(moment, utcOffset).toFormat(formats[format])

/** A moment as people speak of it: "Today at 8:30:25 PM". */
export function formatCalendarWithSeconds(moment: Moment, utcOffset?: string) {
  const dateTime = toDateTime(moment, utcOffset)
  return `${calendarDay(dateTime)} at ${dateTime.toFormat(formats.timeWithSeconds)}`
}

/** "Today", "Yesterday" or the date. */
export function formatCalendarDay(
  moment: Moment,
  utcOffset?: string,
  format: DateFormat = 'longDate',
) {
  return calendarDay(toDateTime(moment, utcOffset), format)
}

const MINUTE = 60_000
const HOUR = 60 * MINUTE

/** "5 minutes ago". On a phone whose clock is slow, something that has just happened may lie in the future. */
export const formatFromNow = (moment: Moment): string => {
  const dateTime = toDateTime(moment)
  if (Math.abs(now() - dateTime.toMillis()) < MINUTE) return 'less than a minute ago'
  return dateTime.toRelative({base: DateTime.fromMillis(now())}) ?? formatDate(moment, 'longDate')
}

/** When something was reported: "5 minutes ago", "Today at 8:30 PM" or "September 4, 2026 8:30 PM". */
export function getRelativeDateTime(moment: Moment): string {
  const dateTime = toDateTime(moment)
  if (dateTime.toMillis() > now() - HOUR) return formatFromNow(moment)
  return calendarDay(dateTime) === 'Today'
    ? `Today at ${formatDate(moment, 'time')}`
    : formatDate(moment, 'longDateAndTime')
}

/** "Sep 4th" */
export function formatMonthAndOrdinalDay(moment: Moment): string {
  const {day} = toDateTime(moment)
  const isTeen = day > 10 && day < 14
  const ending = (!isTeen && {1: 'st', 2: 'nd', 3: 'rd'}[day % 10]) || 'th'
  return `${formatDate(moment, 'monthAndDay')}${ending}`
}

/** A text without a time is the start of that day on the phone's clock, not in Greenwich. */
export const toDate = (moment: Moment): Date => toDateTime(moment).toJSDate()

function calendarDay(dateTime: DateTime, format: DateFormat = 'longDate') {
  const today = DateTime.fromMillis(now(), {zone: dateTime.zone}).startOf('day')
  const daysAgo = today.diff(dateTime.startOf('day'), 'days').days
  if (daysAgo === 0) return 'Today'
  return daysAgo === 1 ? 'Yesterday' : dateTime.toFormat(formats[format])
}

/** When a day of the calendar, such as "2026-09-04", begins and ends where clocks have an offset from UTC now. They may
 * have had another one on that day, which the phone knows for its own time zone. */
export function boundsOfDay(day: string, utcOffset?: string): {start: Date; end: Date} {
  const zone = zoneOf(utcOffset)
  const isHere = zone?.offset(now()) === DateTime.fromMillis(now()).offset
  const start = DateTime.fromISO(day, {zone: zone && !isHere ? zone : 'local'})
  return {start: start.toJSDate(), end: start.endOf('day').toJSDate()}
}

function toDateTime(moment: Moment, utcOffset?: string) {
  const dateTime =
    typeof moment === 'string'
      ? DateTime.fromISO(moment)
      : DateTime.fromMillis(typeof moment === 'number' ? moment : moment.getTime())
  const zone = zoneOf(utcOffset)
  return zone ? dateTime.setZone(zone) : dateTime
}

function zoneOf(utcOffset: string | undefined) {
  const [, hours, minutes = '00'] = /^([+-]\d{2}):?(\d{2})?$/.exec(utcOffset ?? '') ?? []
  return hours ? FixedOffsetZone.parseSpecifier(`UTC${hours}:${minutes}`) : null
}
