import {now} from '@/platform/clock/clock'

let offset = 0

/** The time by the service's clock, in milliseconds since 1970. The age of a report is measured with it:
 * phones are often minutes wrong. */
export const serverNow = () => now() + offset

/** Takes an HTTP date. From one that cannot be read on, the phone's clock counts. */
export function setServerDate(date: string) {
  offset = Date.parse(date) - now() || 0
}
