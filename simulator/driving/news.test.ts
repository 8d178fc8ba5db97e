import {describePlace} from '../city/roads'
import type {TripRecord} from '../trips/TripRecord'
import type {DriveAlerts, Fence, RoutePoint} from '../types'
import {findFenceNews, isOnDuty} from './fenceNews'
import {findEndNews, findWayNews} from './news'

const START = Date.UTC(2024, 2, 13, 20)
const place = {latitude: 41.88, longitude: -87.63}
/** A way at these speeds, or past these places, with a report every five seconds. */
const way = (...points: Partial<RoutePoint>[]) =>
  points.map(
    (more, index): RoutePoint => ({
      ...place,
      actualSpeed: 30,
      postedSpeed: 35,
      heading: 0,
      // A Wednesday, 15:00 in Chicago.
      timestamp: new Date(START + index * 5000).toISOString(),
      ...more,
    }),
  )

const trip = (points: RoutePoint[]): TripRecord => ({
  _id: 'trip',
  vehicleId: 'car',
  points: points as TripRecord['points'],
  miles: 12,
  start: {address: 'Home', utcOffset: '-0500', odometer: 0},
  end: {timestamp: points.at(-1)!.timestamp, address: 'Work'},
  lastUpdated: '',
  tagIds: [],
  impactIds: [],
  news: [],
  pointsTold: 0,
})

const on = {enabled: true}
const alerts: DriveAlerts = {
  _id: 'rules',
  vehicleId: 'car',
  createdBy: 'user',
  incidentDetection: {...on, contacts: {}},
  tripStart: on,
  tripEnd: on,
  dtc: on,
  disconnect: on,
  weather: on,
  speedLimits: {...on, threshold: 10},
  battery: {...on, threshold: 'low'},
  tripSummary: {
    hardAcceleration: {...on, value: 'moderate'},
    hardBraking: {...on, value: 'moderate'},
    fuelLevel: {...on, value: 15},
    milesDriven: {...on, value: 20},
    maxSpeed: {...on, value: 75},
    idleEvent: {...on, value: 5},
    idleTime: {...on, value: 30},
    fuelEconomy: {...on, valueMin: 15, valueMax: 40},
  },
}

const here = describePlace(place)

test.each([
  {name: 'a stop at a light', speeds: [30, 12], news: []},
  {name: 'an emergency stop', speeds: [45, 0], news: [`Hard braking: From 45 to 0 mph at ${here}`]},
  {
    name: 'a rapid start',
    speeds: [0, 31],
    news: [`Rapid acceleration: From 0 to 31 mph at ${here}`],
  },
  {
    name: 'a chase, once for each time that it gets too fast',
    speeds: [70, 76, 80, 74, 78],
    news: [`Fast drive: 76 mph at ${here}`, `Fast drive: 78 mph at ${here}`],
  },
])('$name tells of $news', ({speeds, news}) => {
  const found = findWayNews(way(...speeds.map(actualSpeed => ({actualSpeed}))), alerts)
  expect(found.map(({title, text}) => `${title}: ${text({})}`)).toEqual(news)
})

describe('the end of a trip', () => {
  const ended = trip(way({actualSpeed: 44}, {actualSpeed: 51, latitude: 41.9}, {actualSpeed: 47}))
  const there = describePlace({...place, latitude: 41.9})
  const {tripSummary} = alerts

  test.each([
    {
      name: 'tells where the speed limit was exceeded most',
      rules: {},
      news: [`Over the speed limit: 82 km/h where 56 are allowed, at ${there}`],
    },
    {
      name: 'does not mind what is within the threshold',
      rules: {speedLimits: {...on, threshold: 16}},
      news: [],
    },
    {
      name: 'tells what the trip has come to',
      rules: {
        speedLimits: {enabled: false, threshold: 10},
        tripSummary: {
          ...tripSummary,
          milesDriven: {...on, value: 10},
          fuelEconomy: {...on, valueMin: 30, valueMax: 40},
        },
      },
      news: [`Long drive: 19 kilometers to ${here}`, `Fuel economy: 8.6 l/100km to ${here}`],
    },
  ])('$name', ({rules, news}) => {
    const reader = {preferredUnits: 'metric', preferredFuelEconomyUnits: 'l100km'} as const
    const found = findEndNews(ended, {...alerts, ...rules})
    expect(found.map(({title, text}) => `${title}: ${text(reader)}`)).toEqual([
      ...news,
      `Trip ended: ${here}`,
    ])
  })
})

const fence: Fence = {
  _id: 'zone',
  type: 'GEO',
  name: 'Home',
  isActive: true,
  vehicleId: 'car',
  createdBy: 'user',
  event: ['ENTER', 'EXIT'],
  actions: ['PUSH'],
  scheduleReferenceTz: 'America/Chicago',
  schedule: [{dayOfWeek: 3, timeFrom: 15 * 3600, timeTo: 16 * 3600}],
  shape: {
    type: 'CIRCLE',
    radius: 400,
    loc: {type: 'POINT', coordinates: [place.latitude, place.longitude]},
  },
}

describe('the border of a geo-zone', () => {
  const inside = {}
  const outside = {latitude: 41.89}
  const square = {
    type: 'POLYGON',
    loc: {
      coordinates: [
        [-87.64, 41.875],
        [-87.62, 41.875],
        [-87.62, 41.885],
        [-87.64, 41.885],
        [-87.64, 41.875],
      ],
    },
  } satisfies Fence['shape']

  test.each<{name: string; zone?: Partial<Fence>; path: Partial<RoutePoint>[]; news: string[]}>([
    {name: 'is crossed inwards', path: [outside, inside], news: ['Entered Home']},
    {
      name: 'is crossed there and back',
      path: [inside, outside, inside],
      news: ['Left Home', 'Entered Home'],
    },
    {
      name: 'of a polygon is crossed',
      zone: {shape: square},
      path: [inside, outside],
      news: ['Left Home'],
    },
    {name: 'is not touched within', path: [inside, inside], news: []},
    {
      name: 'does not count in a way not asked for',
      zone: {event: ['EXIT']},
      path: [outside, inside],
      news: [],
    },
    {
      name: 'does not count while it is off',
      zone: {isActive: false},
      path: [outside, inside],
      news: [],
    },
    {
      name: 'does not count on another day',
      zone: {schedule: [{dayOfWeek: 4, timeFrom: 0, timeTo: 86_340}]},
      path: [outside, inside],
      news: [],
    },
  ])('$name', ({zone, path, news}) => {
    const points = way(...path)
    const found = findFenceNews({...fence, ...zone}, trip(points), points)
    expect(found.map(({title}) => title)).toEqual(news)
  })
})

describe('a curfew', () => {
  const HOUR = 3600
  /** From Friday evening to Saturday morning. */
  const night = [{dayOfWeek: 5, timeFrom: 22 * HOUR, timeTo: 6 * HOUR}]
  const saturday = [{dayOfWeek: 6, timeFrom: 0, timeTo: 24 * HOUR - 60}]
  const saturdayNight = [{dayOfWeek: 6, timeFrom: 23 * HOUR, timeTo: 3 * HOUR}]

  test.each([
    {schedule: night, when: 'Fri 21:59:59', time: '2024-03-15T21:59:59-05:00', isInForce: false},
    {schedule: night, when: 'Fri 22:00', time: '2024-03-15T22:00:00-05:00', isInForce: true},
    {schedule: night, when: 'Sat 05:59', time: '2024-03-16T05:59:00-05:00', isInForce: true},
    {schedule: night, when: 'Sat 06:01', time: '2024-03-16T06:01:00-05:00', isInForce: false},
    {schedule: night, when: 'Sat 23:00', time: '2024-03-16T23:00:00-05:00', isInForce: false},
    {schedule: night, when: 'Fri 01:00', time: '2024-03-15T01:00:00-05:00', isInForce: false},
    {schedule: night, when: 'Sat 1 June 01:00', time: '2024-06-01T01:00:00-05:00', isInForce: true},
    {schedule: saturday, when: 'Sat 23:59:59', time: '2024-03-16T23:59:59-05:00', isInForce: true},
    {schedule: saturday, when: 'Sun 00:00', time: '2024-03-17T00:00:00-05:00', isInForce: false},
    // At 2 AM on that Sunday, clocks show 3 AM.
    {schedule: saturdayNight, when: 'spring 01:59', time: '2024-03-10T07:59:00Z', isInForce: true},
    {schedule: saturdayNight, when: 'spring 03:01', time: '2024-03-10T08:01:00Z', isInForce: false},
    // At 2 AM on that Sunday, clocks show 1 AM again.
    {schedule: saturdayNight, when: 'autumn 02:59', time: '2024-11-03T08:59:00Z', isInForce: true},
    {schedule: saturdayNight, when: 'autumn 03:01', time: '2024-11-03T09:01:00Z', isInForce: false},
  ])('is in force at $when: $isInForce', ({schedule, time, isInForce}) => {
    expect(isOnDuty({...fence, schedule}, Date.parse(time))).toBe(isInForce)
  })

  test('tells once a trip, however often the car reports', () => {
    const points = way({}, {}, {})
    const curfew: Fence = {...fence, type: 'TIME', event: ['WITHIN']}
    delete curfew.shape
    const driven = trip(points)
    const [news, ...others] = findFenceNews(curfew, driven, points)
    expect(news).toMatchObject({title: 'Driven during Home', timestamp: points[0]!.timestamp})
    expect(others).toEqual([])
    driven.news.push({...news!, userId: 'user'})
    expect(findFenceNews(curfew, driven, points.slice(-1))).toEqual([])
  })
})
