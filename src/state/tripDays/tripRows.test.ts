import {
  addTag,
  type CondensedTrip,
  changeTagsOfTrip,
  findTripAt,
  isMonthHeader,
  putMonth,
  removeTag,
  type TripDay,
  type TripRows,
  withoutTrips,
} from './tripRows'

/** "0305 a b" is the fifth of March with two trips that started in the order b, a. "03" is the header of its
 * month. */
function toRows(...rows: string[]): TripRows {
  return rows.map(row => {
    const [date = '', ...names] = row.split(' ')
    if (date.length === 2) return {id: `2024${date}`, label: `Month ${date}`}
    const day = `2024-${date.slice(0, 2)}-${date.slice(2)}`
    const trips = names.map((name, index): CondensedTrip => {
      const start = {timeStamp: `${day}T${20 - index}:00:00.000Z`, timeZone: '+0000'}
      return {_id: name, vehicleId: 'v', start}
    })
    return {key: date, id: date, date: day, trips, distance: 9}
  })
}
const days = (...rows: string[]) => toRows(...rows) as TripDay[]
const names = (rows: TripRows) =>
  rows.map(row =>
    isMonthHeader(row)
      ? row.id.slice(4)
      : [row.key, ...(row.trips ?? []).map(({_id}) => _id)].join(' '),
  )

const spring = ['04', '0402 a', '03', '0309 b', '0301 c', '01', '0131 d']

test.each([
  {name: 'the first month', before: [], month: '04', with: ['0402 a'], after: ['04', '0402 a']},
  {
    name: 'a newer month',
    before: spring,
    month: '05',
    with: ['0501 x'],
    after: ['05', '0501 x', ...spring],
  },
  {
    name: 'an older month',
    before: ['04', '0402 a'],
    month: '03',
    with: ['0309 b'],
    after: ['04', '0402 a', '03', '0309 b'],
  },
  {
    name: 'a month between two others',
    before: spring,
    month: '02',
    with: ['0201 x'],
    after: [...spring.slice(0, 5), '02', '0201 x', ...spring.slice(5)],
  },
  {
    name: 'fewer days of a month',
    before: spring,
    month: '03',
    with: ['0309 x'],
    after: ['04', '0402 a', '03', '0309 x', '01', '0131 d'],
  },
  {
    name: 'no days of a month',
    before: spring,
    month: '03',
    with: [],
    after: ['04', '0402 a', '01', '0131 d'],
  },
])('$name is put in its place', ({before, month, with: added, after}) => {
  const header = {id: `2024${month}`, label: 'label'}
  expect(names(putMonth(toRows(...before), header, days(...added)))).toEqual(after)
})

test.each([
  {
    name: 'one of two trips',
    rows: ['03', '0309 a b'],
    deleted: ['a'],
    left: ['03', '0309 b'],
  },
  {
    name: 'the only trip of a day',
    rows: spring,
    deleted: ['b'],
    left: ['04', '0402 a', '03', '0301 c', '01', '0131 d'],
  },
  {
    name: 'all trips of a month',
    rows: spring,
    deleted: ['b', 'c'],
    left: ['04', '0402 a', '01', '0131 d'],
  },
  {name: 'all trips', rows: spring, deleted: ['a', 'b', 'c', 'd'], left: []},
  {name: 'an unknown trip', rows: spring, deleted: ['x'], left: spring},
])('deleting $name', ({rows, deleted, left}) => {
  expect(names(withoutTrips(toRows(...rows), deleted))).toEqual(left)
})

test('a day without one of its trips has gone less far, and had no impact on it', () => {
  const [a, b] = days('0309 a b')[0]!.trips!
  const day: TripDay = {
    ...days('0309')[0]!,
    trips: [{...a!, speedMetrics: {tripDistance: 4}, impactIds: ['i']}, b!],
    hasImpactEvent: true,
  }
  expect(withoutTrips([day], ['a'])[0]).toMatchObject({distance: 5, hasImpactEvent: false})
})

test.each([
  {time: '2024-04-30T00:00:00.000Z', dayId: '0402', tripId: 'a', expandedDayIndex: 1},
  {time: '2024-03-09T19:00:00.000Z', dayId: '0309', tripId: 'b2', expandedDayIndex: 3},
  // The trip began before midnight on the last day of a month, and the time is in the next one.
  {time: '2024-02-01T00:30:00.000Z', dayId: '0131', tripId: 'd', expandedDayIndex: 5},
  {time: '2023-12-01T00:00:00.000Z', dayId: null, tripId: null, expandedDayIndex: 6},
])('the list opens on the trip of $time', ({time, ...opening}) => {
  const rows = toRows('04', '0402 a', '03', '0309 b1 b2', '01', '0131 d')
  expect(findTripAt(rows, time)).toEqual(opening)
})

test('a tag is on a trip once, and leaves it whole', () => {
  const rows = toRows('03', '0309 a b')
  const tagged = ['t1', 't2', 't1'].reduce(
    (changed, tag) => changeTagsOfTrip(changed, 'a', addTag(tag)),
    rows,
  )
  const tags = (changed: TripRows) => (changed[1] as TripDay).trips!.map(({tagIds}) => tagIds)
  expect(tags(tagged)).toEqual([['t1', 't2'], undefined])
  expect(tags(changeTagsOfTrip(tagged, 'a', removeTag('t1')))).toEqual([['t2'], undefined])
  expect(tagged[0]).toBe(rows[0])
})
