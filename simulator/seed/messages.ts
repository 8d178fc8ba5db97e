import {placeFrom} from '../city/roads'
import {toIso} from '../service/clock'
import type {Message} from '../service/data'
import {namedId} from '../service/random'
import type {Service} from '../service/Service'
import {startOf} from '../trips/calendar'
import type {TripRecord} from '../trips/TripRecord'
import type {Impact, Source} from '../types'
import {careEventId} from './care'
import {personId} from './people'
import {vehicleId} from './vehicles'
import {STORM} from './weather'

const MINUTE = 60_000
const HOUR = 60 * MINUTE

const IMPACT = namedId('impact')
const PAYMENT_FAILURE = namedId('payment failure')

type Seeded = {
  source: Source
  type: string
  title: string
  payload: string
  href?: string
  hoursAgo: number
  isPinned?: boolean
  isViewed?: boolean
}

const tripHref = (vehicle: string, trip: TripRecord) =>
  `/${vehicle}/drive/trip-details?time=${trip.points[0].timestamp}&routeOption=speedLimits`

/** One message for each kind of link. */
function ofEveryKind(vehicle: string, impactHref: string): Seeded[] {
  return [
    {
      source: 'drive',
      type: 'incident',
      title: 'Impact detected',
      payload: 'Blue Comet was hit from the left front.\nIs everyone all right?',
      href: impactHref,
      hoursAgo: 30,
    },
    {
      source: 'geo',
      type: 'GEO_FENCE',
      title: 'Blue Comet entered Home',
      payload: 'Entered the geo-zone Home',
      href: `/${vehicle}/home`,
      hoursAgo: 5,
    },
    {
      source: 'geo',
      type: 'TIME_FENCE',
      title: 'Driving at night',
      payload: 'Blue Comet moved during the curfew Nights',
      href: `/${vehicle}/`,
      hoursAgo: 52,
      isPinned: true,
    },
    {
      source: 'care',
      type: '',
      title: 'Brake inspection is overdue',
      payload: 'It was due six days ago',
      href: `/${vehicle}/care/${careEventId('Brake inspection')}?status=overdue`,
      hoursAgo: 26,
    },
    {
      source: 'care',
      type: '',
      title: 'Oil change coming up',
      payload: 'Due in 300 miles',
      href: `/${vehicle}/care`,
      hoursAgo: 49,
      isViewed: true,
    },
    {
      source: 'vehicle',
      type: 'BATTERY_LOW',
      title: 'Battery low',
      payload: '11.6 volts',
      href: `/${vehicle}/battery`,
      hoursAgo: 70,
      isPinned: true,
    },
    {
      source: 'vehicle',
      type: 'MIL',
      title: 'Check engine',
      payload: 'P0420: Catalyst efficiency below threshold',
      href: `/${vehicle}/trouble-codes`,
      hoursAgo: 71,
    },
    {
      source: 'vehicle',
      type: '',
      title: 'Confirm your odometer',
      payload: 'The reading may be off',
      href: `/${vehicle}/vehicle/details`,
      hoursAgo: 120,
      isViewed: true,
    },
    {
      source: 'vehicle',
      type: '',
      title: 'A new look',
      payload: 'Pick an emblem for Blue Comet',
      href: `/${vehicle}/vehicle`,
      hoursAgo: 170,
      isViewed: true,
    },
    {
      source: 'telematic',
      type: '',
      title: 'Device unplugged',
      payload: 'The device lost its power for two minutes',
      href: `/${vehicle}/onboard`,
      hoursAgo: 200,
    },
    {
      source: 'gateway',
      type: '',
      title: 'Payment failed',
      payload: 'We could not renew the subscription',
      href: `/payment-failure?eventId=${PAYMENT_FAILURE}`,
      hoursAgo: 90,
    },
    {
      source: 'gateway',
      type: '',
      title: 'Our support team answered',
      payload: 'Open the conversation',
      href: '/?intercom=1',
      hoursAgo: 95,
      isViewed: true,
    },
    {
      source: 'gateway',
      type: '',
      title: 'Welcome to Quorvel',
      payload: 'Your first vehicle is on the map',
      href: '/',
      hoursAgo: 2000,
      isViewed: true,
    },
    {
      source: 'gateway',
      type: '',
      title: 'From an older application',
      payload: 'Leads to a screen that is no more',
      href: '/garage/specials',
      hoursAgo: 2100,
      isViewed: true,
    },
    {
      source: 'telematic',
      type: '',
      title: 'Device updated',
      payload: 'Nothing to do',
      hoursAgo: 300,
      isViewed: true,
    },
    {
      source: 'weather',
      type: 'WEATHER_ALERT_VEHICLE',
      title: 'Severe thunderstorm near Blue Comet',
      payload: 'Gusts of 60 mph and hail',
      href: `/weather-snapshot/${STORM}`,
      hoursAgo: 1,
    },
  ]
}

const DRIVE_ALERTS: [type: string, title: string, payload: string][] = [
  ['TRIP_START', 'Trip started', 'Blue Comet is on its way'],
  ['HARD_BRAKING', 'Hard braking', 'From 41 to 9 mph'],
  ['SPEED_LIMIT_THRESHOLD_EXCEEDED', 'Over the limit', '52 mph where 35 are allowed'],
  ['HARD_ACCELERATION', 'Rapid acceleration', 'From 4 to 38 mph'],
  ['TRIP_END', 'Trip ended', 'Blue Comet has arrived'],
  ['MAX_SPEED', 'Fast drive', 'Over 75 mph'],
  ['IDLE_TIME', 'Long idling', 'More than 5 minutes'],
  ['LOW_FUEL', 'Fuel is low', '12% left'],
  ['MILES_DRIVEN', 'Many miles', 'More than 100 miles in a day'],
  ['FUEL_ECONOMY', 'Fuel economy', '14 mpg on this trip'],
]

/** Two messages for each of the last trips, so that they do not fit on one page. */
const ofTrips = (vehicle: string, trips: TripRecord[], now: number): Seeded[] =>
  trips.slice(-36).flatMap((trip, index) =>
    [index * 2, index * 2 + 1].map((number): Seeded => {
      const [type, title, payload] = DRIVE_ALERTS[number % DRIVE_ALERTS.length] ?? ['', '', '']
      return {
        source: 'drive',
        type,
        title,
        payload,
        href: tripHref(vehicle, trip),
        hoursAgo: (now - startOf(trip)) / HOUR - (number % 2) * 0.2,
        isViewed: index < 30,
        isPinned: number % 17 === 3,
      }
    }),
  )

/** How far the car is from the impact at each of the five moments. */
const METRES_FROM_IMPACT = [-28, -13, 0, 6, 9]

/** The impact happens on the way of a trip, in its middle. */
function seedImpact({data}: Service, vehicle: string, trip: TripRecord) {
  const middle = Math.floor(trip.points.length / 2)
  const point = trip.points[middle] ?? trip.points[0]
  const time = Date.parse(point.timestamp)
  const {heading} = point
  const seconds = [-2, -1, 0, 1, 2]
  const impact: Impact = {
    _id: IMPACT,
    vehicleId: vehicle,
    eventDetails: {timestamp: point.timestamp, timezone: trip.start.utcOffset},
    impactSummary: {
      gps: METRES_FROM_IMPACT.map(metres => ({...placeFrom(point, heading, metres), heading})),
      obdSpeed: [34, 33, 19, 4, 0],
      time: seconds.map(second => ({
        timestamp: toIso(time + second * 1000),
        offset: trip.start.utcOffset,
      })),
      side: 'left front',
      address: trip.end?.address ?? trip.start.address,
    },
  }
  data.impacts.set(IMPACT, impact)
  trip.impactIds = [IMPACT]
  return `/${vehicle}/drive/trip-incident?eventId=${IMPACT}&time=${point.timestamp}`
}

export function seedMessages(service: Service) {
  const {data, clock} = service
  const now = clock.now()
  const userId = personId('morgan')
  const vehicle = vehicleId('commuter')
  const trips = [...data.trips.values()].filter(trip => trip.vehicleId === vehicle && trip.end)
  const hit = trips.at(-5)
  const impactHref = hit ? seedImpact(service, vehicle, hit) : `/${vehicle}/`

  const add = (message: Omit<Message, 'userId'>) =>
    data.messages.set(message._id, {...message, userId})
  const all = [...ofEveryKind(vehicle, impactHref), ...ofTrips(vehicle, trips, now)]
  for (const [index, {source, type, title, payload, href, ...message}] of all.entries()) {
    add({
      _id: namedId(`message ${index}`),
      channel: 'push',
      vehicleId: vehicle,
      source,
      type,
      archived: message.isPinned ?? false,
      viewed: message.isViewed || message.isPinned || false,
      createdAt: now - message.hoursAgo * HOUR,
      content: {title, payload, ...(href && {data: {href}})},
      meta: {},
    })
  }

  if (service.isLively) {
    add({
      _id: namedId('banner'),
      channel: 'banner',
      source: 'gateway',
      type: '',
      archived: false,
      viewed: false,
      createdAt: now - 30 * HOUR,
      content: {
        title: 'Impact detected',
        payload: 'Blue Comet was hit from the left front. Is everyone all right?',
        data: {href: impactHref},
      },
      meta: {eventId: IMPACT},
    })
  }
}
