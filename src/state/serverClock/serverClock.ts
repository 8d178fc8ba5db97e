import {now} from '@/platform/clock/clock'

let offset = 0

/** The time of the service's clock, in milliseconds since 1970. Ages of reports are measured with it, because
 * phones are often minutes off. */
export const serverNow = () => now() + offset

/** In milliseconds: how far the clocks of devices are ahead at most. */
const CLOCK_DIFFERENCE = 5 * 60_000

/** Whether something has arrived late, because what is known is newer. What a device has dated further ahead would hold
 * back all that follows, so it counts as old. */
export const isOutdated = (time: string, known: string) =>
  time < known && Date.parse(known) <= serverNow() + CLOCK_DIFFERENCE

/** Accepts an HTTP date. After an unreadable one, the phone's clock is used. */
export function setServerDate(date: string) {
  offset = Date.parse(date) - now() || 0
}
