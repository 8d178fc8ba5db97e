import {maxBy} from 'es-toolkit'

import {gatherNews, toMessage} from '../driving/driveNotifications'
import {recordImpact, toBanner} from '../driving/impacts'
import type {Data, Message} from '../service/data'
import type {NewMessage} from '../service/pushes'
import {namedId} from '../service/random'
import type {Service} from '../service/Service'
import {startOf} from '../trips/calendar'
import type {TripRecord} from '../trips/TripRecord'
import {careEventId} from './care'
import {personId} from './people'
import {vehicleId} from './vehicles'
import {STORM} from './weather'

const HOUR = 3_600_000
const DAY = 24 * HOUR
/** Older news are no longer new to anybody. */
const LAST_LOOK = 1.5 * DAY

const IMPACT = namedId('impact')
const PAYMENT_FAILURE = namedId('payment failure')

type Seeded = {
  source: Message['source']
  type?: string
  title: string
  payload: string
  href?: string
  time: number
  isPinned?: boolean
  isViewed?: boolean
}

const endOf = (trip: TripRecord) => Date.parse(trip.end?.timestamp ?? trip.lastUpdated)

/** The state of the car, at moments that fit its trips: no drive tells it by itself. */
function aboutVehicle(vehicle: string, trips: TripRecord[], now: number): Seeded[] {
  const startOfLast = (count: number) => startOf(trips.at(-count) ?? trips[0]!)
  const endOfLast = (count: number) => endOf(trips.at(-count) ?? trips[0]!)
  return [
    {
      source: 'drive',
      type: 'LOW_FUEL',
      title: 'Fuel is low',
      payload: '12% left',
      href: `/${vehicle}/home`,
      time: endOfLast(9),
      isViewed: true,
    },
    {
      source: 'vehicle',
      type: 'BATTERY_LOW',
      title: 'Battery low',
      payload: '11.6 volts',
      href: `/${vehicle}/battery`,
      time: startOfLast(8),
      isPinned: true,
    },
    {
      source: 'vehicle',
      type: 'MIL',
      title: 'Check engine',
      payload: 'P0420: Catalyst efficiency below threshold',
      href: `/${vehicle}/trouble-codes`,
      time: endOfLast(10),
    },
    {
      source: 'vehicle',
      title: 'Confirm your odometer',
      payload: 'The reading may be off',
      href: `/${vehicle}/vehicle/details`,
      time: endOfLast(14),
      isViewed: true,
    },
    {
      source: 'telematic',
      title: 'Device unplugged',
      payload: 'The device had no power for two minutes',
      href: `/${vehicle}/onboard`,
      time: startOfLast(20),
    },
    {
      source: 'telematic',
      title: 'Device updated',
      payload: 'Nothing to do',
      time: endOfLast(24),
      isViewed: true,
    },
    {
      source: 'weather',
      type: 'WEATHER_ALERT_VEHICLE',
      title: 'Severe thunderstorm near Blue Comet',
      payload: 'Gusts of 60 mph and hail',
      href: `/weather-snapshot/${STORM}`,
      time: now - 0.5 * HOUR,
    },
  ]
}

/** Care events tell when they are due, by the calendar or by the odometer. */
function aboutCare(
  {careEvents}: Data,
  vehicle: string,
  trips: TripRecord[],
  now: number,
): Seeded[] {
  const [brakes, oil] = ['Brake inspection', 'Oil change'].map(name =>
    careEvents.get(careEventId(name)),
  )
  const notified = trips.find(({start, miles}) => oil && start.odometer + miles >= oil.notifyMiles)
  return [
    {
      source: 'care',
      title: 'Brake inspection is overdue',
      payload: 'It was due yesterday',
      href: `/${vehicle}/care/${careEventId('Brake inspection')}?status=overdue`,
      time: brakes ? Date.parse(brakes.dueDate) + DAY : now,
    },
    {
      source: 'care',
      title: 'Oil change coming up',
      payload: 'Due in 500 miles',
      href: `/${vehicle}/care`,
      time: notified ? endOf(notified) : now,
      isViewed: true,
    },
  ]
}

/** What has nothing to do with where the car went. */
const aboutAccount = (vehicle: string, now: number): Seeded[] => [
  {
    source: 'gateway',
    title: 'Payment failed',
    payload: 'We could not renew the subscription',
    href: `/payment-failure?eventId=${PAYMENT_FAILURE}`,
    time: now - 90 * HOUR,
  },
  {
    source: 'gateway',
    title: 'Our support team answered',
    payload: 'Open the conversation',
    href: '/?intercom=1',
    time: now - 95 * HOUR,
    isViewed: true,
  },
  {
    source: 'vehicle',
    title: 'A new look',
    payload: 'Pick an emblem for Blue Comet',
    href: `/${vehicle}/vehicle`,
    time: now - 170 * HOUR,
    isViewed: true,
  },
  {
    source: 'gateway',
    title: 'Welcome to Quorvel',
    payload: 'Your first vehicle is on the map',
    href: '/',
    time: now - 2000 * HOUR,
    isViewed: true,
  },
  {
    source: 'telematic',
    title: 'Your device works',
    payload: 'It has sent its first position',
    href: `/${vehicle}/`,
    time: now - 2001 * HOUR,
    isViewed: true,
  },
  {
    source: 'gateway',
    title: 'From an older application',
    payload: 'Leads to a screen that is no more',
    href: '/garage/specials',
    time: now - 2100 * HOUR,
    isViewed: true,
  },
]

/** The last minute of a trip, in which the car stops anyway. */
const ARRIVAL = 12

/** The impact is what took most speed from the car on one of these trips. */
function seedImpact(service: Service, trips: TripRecord[]) {
  const moments = trips.flatMap(trip =>
    trip.points.slice(1, -ARRIVAL).map((point, index) => ({
      trip,
      point,
      speedBefore: trip.points[index]?.actualSpeed ?? 0,
    })),
  )
  const crash = maxBy(moments, ({point, speedBefore}) => speedBefore - point.actualSpeed)
  if (!crash) return []
  return recordImpact(service, IMPACT, crash).map(told => ({told, trip: crash.trip}))
}

export function seedMessages(service: Service) {
  const {data, clock, isLively} = service
  const now = clock.now()
  const vehicle = vehicleId('commuter')
  const trips = [...data.trips.values()].filter(trip => trip.vehicleId === vehicle && trip.end)

  const add = (name: string, userId: string, message: NewMessage & Partial<Message>) => {
    const _id = namedId(name)
    const {archived = false, viewed = archived, createdAt = now} = message
    data.messages.set(_id, {...message, _id, userId, archived, viewed, createdAt})
  }

  for (const {told, trip} of seedImpact(service, trips.slice(-6, -3))) {
    const createdAt = Date.parse(told.news.timestamp)
    add('impact', told.user._id, {...toMessage(trip, told), createdAt})
    if (isLively) add('banner', told.user._id, {...toBanner(service, trip, told), createdAt})
  }

  for (const [index, {source, type = '', title, payload, href, time, ...seeded}] of [
    ...aboutVehicle(vehicle, trips, now),
    ...aboutCare(data, vehicle, trips, now),
    ...aboutAccount(vehicle, now),
  ].entries()) {
    add(`message ${index}`, personId('morgan'), {
      channel: 'push',
      vehicleId: vehicle,
      source,
      type,
      archived: seeded.isPinned ?? false,
      viewed: seeded.isPinned || seeded.isViewed || false,
      createdAt: time,
      content: {title, payload, ...(href && {data: {href}})},
      meta: {},
    })
  }

  for (const trip of data.trips.values()) {
    for (const [index, told] of gatherNews(service, trip).entries()) {
      const createdAt = Date.parse(told.news.timestamp)
      add(`news ${trip._id} ${index}`, told.user._id, {
        ...toMessage(trip, told),
        createdAt,
        viewed: createdAt < now - LAST_LOOK,
      })
    }
  }
}
