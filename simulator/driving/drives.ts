import {CITY_CENTRE} from '../city/city'
import {metresBetween, milesBetween, nearestCrossing} from '../city/roads'
import {toIso} from '../service/clock'
import type {Vehicle} from '../service/data'
import {offsetAt} from '../service/localTime'
import type {Service} from '../service/Service'
import {addFix, endTrip, startTrip} from '../trips/recording'
import {lastPoint, type TripRecord} from '../trips/TripRecord'
import type {Coordinate, Fix, Iso, Stats} from '../types'
import {noteReport} from './deviceHealth'
import {tellNews} from './driveNotifications'
import {createDriver, type Driver, type Measurement} from './driver'
import {finishProvisioning} from './provisioning'

const HISTORY_LENGTH = 10
/** The length of a simulated trip. After a pause the next one begins. */
const MOST_POINTS = 1000
const REST = 60_000
const DEFAULT_INTERVAL = 15_000
/** mph */
const IMPACT_SPEED = 20
/** The number of reports after which a new device counts as working. */
const FIRST_REPORTS = 3

type Drive = {
  vehicle: Vehicle
  driver: Driver
  trip: TripRecord | null
  intervalMs: number
  lastFixAt: number
  cancelNext: () => void
}

type Start = {
  intervalMs?: number
  /** In place of where the vehicle was left. */
  from?: Coordinate
  /** For how long the vehicle has already been driving. */
  drivenMs?: number
  /** When the next report comes, if that is earlier or later than usual. */
  nextAfterMs?: number
}

export type Drives = ReturnType<typeof createDrives>

/** The movement members of `stats`, as a device reports them. */
type Movement = Pick<
  Stats,
  'locationHistory' | 'location' | 'speed' | 'odometer' | 'isRunning' | 'lastUpdated'
>

const toFix = ({location, speed}: Pick<Stats, 'location' | 'speed'>): Fix => ({
  type: 'Feature',
  geometry: {type: 'Point', coordinates: [location.value.lon, location.value.lat]},
  properties: {
    heading: location.value.heading,
    speed: speed.value,
    timestamp: location.lastUpdated,
  },
})

const coordinateOf = ({value}: Stats['location']) => ({
  latitude: value.lat,
  longitude: value.lon,
  heading: value.heading,
})

/**
 * The former position moves into the history with exactly its former numbers and time: the
 * application joins the drawn trip and the moving marker at that very point.
 */
function move(before: Partial<Stats>, measurement: Measurement, time: number): Movement {
  const {heading, latitude, longitude, speed} = measurement
  const former = before.location
  const miles = former ? milesBetween(coordinateOf(former), measurement) : 0
  const history = before.locationHistory?.value ?? []
  const timestamp = toIso(time)
  return {
    locationHistory: {
      lastUpdated: timestamp,
      value: former
        ? [toFix({location: former, speed: before.speed ?? {value: 0}}), ...history].slice(
            0,
            HISTORY_LENGTH,
          )
        : history,
    },
    location: {
      lastUpdated: timestamp,
      value: {lat: latitude, lon: longitude, heading, address: null},
    },
    speed: {value: speed},
    odometer: {
      ...before.odometer,
      computed: Number(((before.odometer?.computed ?? 0) + miles).toFixed(3)),
    },
    isRunning: true,
    lastUpdated: timestamp,
  }
}

/** Lets vehicles drive and their devices report, until they are stopped. */
export function createDrives(service: Service) {
  const drives = new Map<string, Drive>()

  const find = (vehicleId: string) => drives.get(vehicleId)

  /** Stores a fix in the trip and in the vehicle, without sending it. */
  const record = (drive: Drive, measurement: Measurement, time: number): Movement => {
    const {vehicle} = drive
    drive.lastFixAt = time
    // The user may have deleted the trip on the way.
    if (drive.trip && service.data.trips.has(drive.trip._id)) {
      addFix(drive.trip, measurement, time)
    } else {
      drive.trip = startTrip({
        _id: service.createId(),
        vehicleId: vehicle._id,
        odometer: vehicle.stats?.odometer?.computed ?? 0,
        measurement,
        time,
      })
      service.data.trips.set(drive.trip._id, drive.trip)
    }
    const movement = move(vehicle.stats ?? {}, measurement, time)
    vehicle.stats = {...vehicle.stats, ...movement}
    return movement
  }

  const measureNow = (drive: Drive) =>
    drive.driver.advance((service.clock.now() - drive.lastFixAt) / 1000)

  const report = (
    drive: Drive,
    measurement = measureNow(drive),
    otherReadings: Partial<Stats> = {},
  ) => {
    const stats = {...otherReadings, ...record(drive, measurement, service.clock.now())}
    noteReport(service, drive.vehicle)
    // Before the update, with which the application fetches the trip again.
    if (drive.trip) tellNews(service, drive.trip)
    service.realtime.toVehicle(drive.vehicle._id, 'update', {stats})
    if (!drive.trip) return
    if (drive.trip.points.length >= FIRST_REPORTS) finishProvisioning(service, drive.vehicle)
  }

  const scheduleNext = (drive: Drive, delay = drive.intervalMs) => {
    drive.cancelNext()
    drive.cancelNext = service.clock.after(delay, () => {
      report(drive)
      if ((drive.trip?.points.length ?? 0) < MOST_POINTS) return scheduleNext(drive)
      park(drive.vehicle._id)
      drive.cancelNext = service.clock.after(REST, () =>
        start(drive.vehicle, {intervalMs: drive.intervalMs}),
      )
      drives.set(drive.vehicle._id, drive)
    })
  }

  const start = (vehicle: Vehicle, {intervalMs, from, drivenMs = 0, nextAfterMs}: Start = {}) => {
    park(vehicle._id)
    const interval =
      intervalMs ?? vehicle.stats?.deviceInformation?.realTimeDataIntervalMs ?? DEFAULT_INTERVAL
    const place = vehicle.stats?.location
    const parked = place ? coordinateOf(place) : nearestCrossing(CITY_CENTRE)
    const now = service.clock.now()
    const drive: Drive = {
      vehicle,
      driver: createDriver(service.random, from ?? parked),
      trip: null,
      intervalMs: interval,
      lastFixAt: now,
      cancelNext: () => {},
    }
    const settings: Partial<Stats> = {
      localOffset: offsetAt(now),
      deviceInformation: {realTimeDataIntervalMs: interval > 5000 ? 15_000 : 5000},
    }
    vehicle.stats = {...vehicle.stats, ...settings}
    drives.set(vehicle._id, drive)
    if (drivenMs === 0) report(drive, measureNow(drive), settings)
    else {
      record(drive, drive.driver.measure(), now - drivenMs)
      for (let ago = drivenMs - interval; ago >= 0; ago -= interval) {
        record(drive, drive.driver.advance(interval / 1000), now - ago)
      }
    }
    scheduleNext(drive, nextAfterMs)
  }

  /** Ends the trip; the vehicle stays where it is. */
  const park = (vehicleId: string) => {
    const drive = find(vehicleId)
    if (!drive) return
    drive.cancelNext()
    drives.delete(vehicleId)
    const {vehicle, trip} = drive
    if (!trip) return
    drive.trip = null
    const now = service.clock.now()
    endTrip(trip, now)
    const stats = {isRunning: false, speed: {value: 0}, lastUpdated: toIso(now)}
    vehicle.stats = {...vehicle.stats, ...stats}
    tellNews(service, trip)
    service.realtime.toVehicle(vehicleId, 'update', {stats})
  }

  return {
    start,
    park,
    isDriving: (vehicleId: string) => drives.has(vehicleId),
    /** Running, but silent, as in a garage without reception. */
    pause: (vehicleId: string) => find(vehicleId)?.cancelNext(),
    resume(vehicleId: string) {
      const drive = find(vehicleId)
      if (!drive) return
      report(drive)
      scheduleNext(drive)
    },
    /** The next report comes late. A missed fix was measured in between, but did not arrive. */
    gap(vehicleId: string, milliseconds: number, hasMissedFix: boolean) {
      const drive = find(vehicleId)
      if (!drive) return
      scheduleNext(drive, milliseconds)
      if (!hasMissedFix) return
      const {lastFixAt} = drive
      service.clock.after(milliseconds / 2, () => {
        if (drive.lastFixAt === lastFixAt) record(drive, measureNow(drive), service.clock.now())
      })
    },
    /** Reports at once from a place further on than the marker glides. */
    leap(vehicleId: string, metres: number) {
      const drive = find(vehicleId)
      if (!drive) return
      const before = drive.driver.measure()
      let measurement = measureNow(drive)
      while (metresBetween(before, measurement) < metres) measurement = drive.driver.advance(1)
      report(drive, measurement)
      scheduleNext(drive)
    },
    /** Brings the car to a stop at once, from a speed at which that is an impact, and ends the trip. */
    crash(vehicleId: string) {
      const drive = find(vehicleId)
      if (!drive) return undefined
      let measurement = measureNow(drive)
      while (measurement.speed < IMPACT_SPEED) measurement = drive.driver.advance(1)
      report(drive, {...measurement, speed: 0})
      const {trip} = drive
      park(vehicleId)
      return trip && {trip, point: lastPoint(trip), speedBefore: measurement.speed}
    },
    /** Sends the position before the last once more, with its old times. */
    repeatOldReport(vehicleId: string) {
      const stats = find(vehicleId)?.vehicle.stats
      const old = stats?.locationHistory?.value[0]
      if (!old) return
      const [lon, lat] = old.geometry.coordinates
      const {heading, speed, timestamp} = old.properties
      service.realtime.toVehicle(vehicleId, 'update', {
        stats: {
          ...stats,
          location: {lastUpdated: timestamp, value: {lat, lon, heading, address: null}},
          speed: {value: speed},
          lastUpdated: timestamp,
        },
      })
    },
    /** Silent for so long already, though still running: the whole trip moves into the past. */
    fallSilent(vehicleId: string, sinceMs: number) {
      const drive = find(vehicleId)
      const {trip, vehicle} = drive ?? {}
      const {location, locationHistory} = vehicle?.stats ?? {}
      if (!drive || !trip || !vehicle || !location || !locationHistory) return
      drive.cancelNext()
      const earlier = drive.lastFixAt - (service.clock.now() - sinceMs)
      const shift = (time: Iso) => toIso(Date.parse(time) - earlier)
      drive.lastFixAt -= earlier
      for (const moment of [...trip.points, ...trip.news]) {
        moment.timestamp = shift(moment.timestamp)
      }
      trip.lastUpdated = shift(trip.lastUpdated)
      vehicle.stats = {
        ...vehicle.stats,
        lastUpdated: shift(location.lastUpdated),
        location: {...location, lastUpdated: shift(location.lastUpdated)},
        locationHistory: {
          lastUpdated: shift(locationHistory.lastUpdated),
          value: locationHistory.value.map(fix => ({
            ...fix,
            properties: {...fix.properties, timestamp: shift(fix.properties.timestamp)},
          })),
        },
      }
    },
    /** For a reset and the end of the service: nothing is recorded or sent any more. */
    abandonAll() {
      for (const drive of drives.values()) drive.cancelNext()
      drives.clear()
    },
  }
}
