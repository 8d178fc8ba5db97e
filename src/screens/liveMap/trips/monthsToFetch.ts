import {buildMonthLabel, type TripMonth} from '@/state/tripMonths/month'

type Month = Pick<TripMonth, 'year' | 'month' | 'label'>

const countMonths = (year: number, month: number) => year * 12 + month - 1

/** The months that a list needs to open on a trip of the given time: from the newest back to the one
 * before that time, whose last hours may belong to the trip. */
export function getMonthsToFetch(
  time: string,
  {year, month}: Pick<TripMonth, 'year' | 'month'>,
): Month[] {
  const linked = new Date(time)
  const earliest = countMonths(linked.getUTCFullYear(), linked.getUTCMonth() + 1) - 1
  const newest = countMonths(year, month)
  // A time after the newest trip, or one that cannot be read, leaves the list as without a link.
  const length = newest >= earliest ? newest - earliest + 1 : 1
  return Array.from({length}, (_, monthsBack) => {
    const counted = newest - monthsBack
    const date = {year: Math.floor(counted / 12), month: (counted % 12) + 1}
    return {...date, label: buildMonthLabel(date.year, date.month)}
  })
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
