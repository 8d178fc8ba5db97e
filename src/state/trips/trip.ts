import {
  coordinate,
  coordinateWith,
  flag,
  list,
  moment,
  needed,
  number,
  or,
  type Read,
  record,
  text,
} from '../readers'

const TripEvent = record({
  timestamp: needed(moment),
  eventType: text,
  title: text,
  content: text,
})
export type TripEvent = Read<typeof TripEvent>

/** What happened on a trip. It counts also where the device had no satellite reception, and has no place then. */
const reported = {timestamp: moment, coordinate}

/** `value` is in milliseconds. */
const IdleEvent = record({...reported, value: number})

/** `value` is the change of speed in miles per hour per second. */
const SpeedEvent = record({
  ...reported,
  speedBefore: number,
  speedAfter: number,
  value: number,
})
export type SpeedEvent = Read<typeof SpeedEvent>

const RoutePoint = coordinateWith({
  actualSpeed: number,
  /** 0 when the limit is unknown. */
  postedSpeed: number,
  heading: number,
  timestamp: moment,
})
export type RoutePoint = Read<typeof RoutePoint>

/** The colour of speeds below the first speed band. */
export const DEFAULT_SPEED_BAND_COLOR = '#9e9e9e'

/** All parts of the route with one colour. */
const TripSegment = record({
  key: text,
  color: or(text, DEFAULT_SPEED_BAND_COLOR),
  paths: or(list(list(RoutePoint)), []),
})
export type TripSegment = Read<typeof TripSegment>

const TripSummary = record({
  /** The path without colours; absent if there is a coloured one. */
  route: list(coordinate),
  /** The path coloured by the vehicle's speed bands. */
  bands: list(TripSegment),
  /** The path coloured by how far the speed was over the posted limit. */
  speedLimits: list(TripSegment),
  bounds: or(list(coordinate), []),
  startCoordinate: coordinate,
  startHeading: number,
  endCoordinate: coordinate,
  endHeading: number,
  /** The vehicle's position at the end of the summary. */
  vehicleCoordinate: coordinate,
  vehicleHeading: number,
  lastMovingSpeed: number,
  maxSpeed: record({...reported, value: needed(number)}),
  /** Without a list, it is unknown whether there were any. */
  idleEvents: list(IdleEvent),
  hardAccelerationEvents: list(SpeedEvent),
  hardBrakingEvents: list(SpeedEvent),
})
export type TripSummary = Read<typeof TripSummary>

/** A trip with what is needed to draw it. Distances are miles, speeds miles per hour, times seconds. */
export const Trip = record({
  id: needed(text),
  vehicleId: needed(text),
  inProgress: flag,
  /** Never goes back, although answers can arrive in another order. */
  lastUpdated: or(moment, ''),
  start: or(record({timestamp: moment, utcOffset: text, address: text, odometer: number}), {}),
  end: record({timestamp: moment, address: text}),
  tripDistance: number,
  speedMetrics: record({tripDistance: number}),
  tripTime: number,
  totalIdlingTime: number,
  efficiency: number,
  maxSpeed: number,
  averageMovingSpeed: number,
  averageOverallSpeed: number,
  /** Gallons. */
  fuelConsumed: number,
  fuelEconomy: number,
  hardAccelerationCounts: number,
  hardBrakingCounts: number,
  idleCounts: number,
  events: or(list(TripEvent), []),
  summary: TripSummary,
})
export type Trip = Read<typeof Trip>
