import type {Coordinate} from '../vehicles/vehicle'

/** A trip with what is needed to draw it. Distances are miles, speeds miles per hour, times seconds. */
export interface Trip {
  id: string
  vehicleId: string
  inProgress: boolean
  /** Never goes back, although answers can arrive in another order. */
  lastUpdated: string
  start: {timestamp: string; utcOffset: string; address?: string; odometer?: number}
  end?: {timestamp: string; address?: string}
  tripDistance: number
  speedMetrics: {tripDistance: number}
  tripTime: number
  totalIdlingTime: number
  efficiency?: number
  maxSpeed: number
  averageMovingSpeed: number
  averageOverallSpeed: number
  /** Gallons. */
  fuelConsumed?: number
  fuelEconomy?: number
  hardAccelerationCounts: number
  hardBrakingCounts: number
  idleCounts: number
  events: TripEvent[]
  summary?: TripSummary
}

export interface TripEvent {
  timestamp: string
  eventType: string
  title: string
  content?: string
}

export interface TripSummary {
  /** The path without colours; absent if there is a coloured one. */
  route?: Coordinate[]
  /** The path coloured by the vehicle's speed bands. */
  bands?: TripSegment[]
  /** The path coloured by how far the speed was over the posted limit. */
  speedLimits?: TripSegment[]
  bounds: Coordinate[]
  startCoordinate: Coordinate
  startHeading: number
  endCoordinate?: Coordinate
  endHeading?: number
  /** The vehicle's position at the end of the summary. */
  vehicleCoordinate: Coordinate
  vehicleHeading: number
  lastMovingSpeed?: number
  maxSpeed?: {value: number; coordinate: Coordinate; timestamp: string}
  /** `value` is in milliseconds. */
  idleEvents: {timestamp: string; coordinate: Coordinate; value: number}[]
  hardAccelerationEvents: SpeedEvent[]
  hardBrakingEvents: SpeedEvent[]
}

/** All parts of the route with one colour. */
export interface TripSegment {
  key: string
  color: string
  paths: RoutePoint[][]
}

export interface RoutePoint extends Coordinate {
  actualSpeed: number
  /** 0 when the limit is unknown. */
  postedSpeed: number
  heading: number
  timestamp: string
}

/** `value` is the change of speed in miles per hour per second. */
export interface SpeedEvent {
  timestamp: string
  coordinate: Coordinate
  speedBefore: number
  speedAfter: number
  value: number
}
