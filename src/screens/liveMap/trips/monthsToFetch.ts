import {buildMonthId, type TripMonth} from '@/state/tripMonths/month'

/** The months to load so that the list can open at a trip of the given time: from the newest back to the month
 * before that time, in which the trip may have begun. */
export function getMonthsToFetch(time: string, months: readonly TripMonth[]): readonly TripMonth[] {
  const before = new Date(time)
  before.setUTCMonth(before.getUTCMonth() - 1, 1)
  const earliest = buildMonthId(before.getUTCFullYear(), before.getUTCMonth() + 1)
  const needed = months.filter(({id}) => id >= earliest)
  // A time after the newest trip, or an invalid one, is ignored.
  return needed.length > 0 ? needed : months.slice(0, 1)
}

/** The newest month that is older than all loaded ones; undefined if there is none. Both lists begin with the
 * newest. */
export function getNextMonth(
  months: readonly TripMonth[],
  fetchedMonthIds: readonly string[],
): TripMonth | undefined {
  const oldest = fetchedMonthIds.at(-1)
  return months.find(({id}) => oldest === undefined || id < oldest)
}
