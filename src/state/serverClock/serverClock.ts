import {now} from '@/platform/clock/clock'

let offset = 0

/** The time of the service's clock, in milliseconds since 1970. Ages of reports are measured with it, because
 * phones are often minutes off. */
export const serverNow = () => now() + offset

/** Accepts an HTTP date. After an unreadable one, the phone's clock is used. */
export function setServerDate(date: string) {
  offset = Date.parse(date) - now() || 0
}
