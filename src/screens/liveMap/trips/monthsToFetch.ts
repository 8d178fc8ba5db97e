import {buildMonthId, type TripMonth} from '@/state/tripMonths/month'

/** The months that a list needs to open on a trip of the given time: from the newest back to the one
 * before that time, whose last hours may belong to the trip. */
export function getMonthsToFetch(time: string, months: readonly TripMonth[]): readonly TripMonth[] {
  const before = new Date(time)
  before.setUTCMonth(before.getUTCMonth() - 1, 1)
  const earliest = buildMonthId(before.getUTCFullYear(), before.getUTCMonth() + 1)
  const needed = months.filter(({id}) => id >= earliest)
  // A time after the newest trip, or one that cannot be read, leaves the list as without a link.
  return needed.length > 0 ? needed : months.slice(0, 1)
}

/** The newest month that is older than all those fetched; none when there is no older one. Both lists
 * have the newest first. */
export function getNextMonth(
  months: readonly TripMonth[],
  fetchedMonthIds: readonly string[],
): TripMonth | undefined {
  const oldest = fetchedMonthIds.at(-1)
  return months.find(({id}) => oldest === undefined || id < oldest)
}
