import {vehicleId} from '../seed/vehicles'
import {startTestService} from '../testClient'
import type {TripRecord} from '../trips/TripRecord'
import type {AlertMessage, Fence, RoutePoint} from '../types'
import {findCrossing, findNotifications} from './driveNotifications'

const point = (second: number, more: Partial<RoutePoint>): RoutePoint => ({
  latitude: 41.88,
  longitude: -87.63,
  actualSpeed: 30,
  postedSpeed: 35,
  heading: 0,
  // A Wednesday, 15:00 in Chicago.
  timestamp: new Date(Date.UTC(2024, 2, 13, 20, 0, second)).toISOString(),
  ...more,
})
const trip = (...points: Partial<RoutePoint>[]): TripRecord => ({
  _id: 'trip',
  vehicleId: 'car',
  points: points.map((more, index) => point(index * 5, more)) as TripRecord['points'],
  miles: 0,
  start: {address: 'Home', utcOffset: '-0500', odometer: 0},
  lastUpdated: '',
  tagIds: [],
  impactIds: [],
})

test('a user gets the notifications that his rules ask for, the first one soon after the sign-in', async () => {
  const test = await startTestService()
  await test.call('POST /sim/reset', {body: {isLively: true}})
  const call = await test.signIn('sam')
  const phone = {regId: 'browser-1', deviceId: 'phone', platform: 'fcm2_android', isActive: true}
  const {messages, settle} = await test.listen<{notification: {title: string}}>('push.browser-1')
  await call('PUT /notifications/phoneregistration', phone)
  test.clock.advance(30_000)
  const id = vehicleId('only')
  await test.call('POST /sim/drive', {body: {vehicleId: id, action: 'stop'}})
  await settle()
  const titles = messages.map(({notification}) => notification.title)
  expect([titles.at(0), titles.at(-1)]).toEqual(['Trip started', 'Trip ended'])

  const {body} = await call<AlertMessage[]>(
    `GET /useraccounts/messages?channel=push&vehicleId=${id}&viewed=false`,
  )
  expect(body.map(({content}) => content.title).sort()).toEqual(titles.sort())
  await test.close()
})

test.each([
  {name: 'a stop at a light', speeds: [30, 12], news: []},
  {name: 'an emergency stop', speeds: [45, 0], news: ['Hard braking']},
  {name: 'a rapid start', speeds: [0, 31], news: ['Rapid acceleration']},
])('$name tells of $news', ({speeds, news}) => {
  const found = findNotifications(
    {_id: 'car', primaryUser: {userId: ''}},
    trip(...speeds.map(actualSpeed => ({actualSpeed}))),
  )
  const known = found.map(({title}) => title)
  expect(known.filter(title => !['Fast drive', 'Over the limit'].includes(title))).toEqual(news)
})

describe('the border of a geo-zone', () => {
  const inside = {latitude: 41.88, longitude: -87.63}
  const outside = {latitude: 41.89, longitude: -87.63}
  const circle = {
    type: 'CIRCLE',
    radius: 400,
    loc: {type: 'POINT', coordinates: [41.88, -87.63]},
  } as const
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
    shape: {...circle, loc: {...circle.loc, coordinates: [41.88, -87.63]}},
  }

  test.each<{name: string; zone?: Partial<Fence>; way: Partial<RoutePoint>[]; event?: string}>([
    {name: 'is crossed inwards', way: [outside, inside], event: 'ENTER'},
    {name: 'is crossed outwards', way: [inside, outside], event: 'EXIT'},
    {name: 'of a polygon is crossed', zone: {shape: square}, way: [inside, outside], event: 'EXIT'},
    {name: 'is not touched within', way: [inside, inside]},
    {
      name: 'does not count in a way not asked for',
      zone: {event: ['EXIT']},
      way: [outside, inside],
    },
    {name: 'does not count while it is off', zone: {isActive: false}, way: [outside, inside]},
    {
      name: 'does not count on another day',
      zone: {schedule: [{dayOfWeek: 4, timeFrom: 0, timeTo: 86_340}]},
      way: [outside, inside],
    },
  ])('$name', ({zone, way, event}) => {
    expect(findCrossing({...fence, ...zone}, trip(...way))).toBe(event)
  })
})
