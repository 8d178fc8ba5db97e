import {array, boolean, mixed, number, object, string} from 'yup'

import {crash} from '../driving/impacts'
import {moveProvisioning} from '../driving/provisioning'
import {bindDevice} from '../endpoints/devices'
import {drawBarcode} from '../pictures/barcode'
import {roleOf} from '../service/access'
import {toIso} from '../service/clock'
import {read} from '../service/input'
import {applyPatch, readOperations} from '../service/patch'
import {Reply} from '../service/router'
import type {Service} from '../service/Service'
import {badRequest, notFound} from '../service/ServiceError'
import {changeVehicle} from '../service/vehicleChanges'
import {recordTrips} from '../trips/history'
import {PROVISIONING_STEPS, type ProvisioningStep, type Role} from '../types'
import type {Control} from './controls'
import {startFleet} from './fleet'
import {findUser, findVehicle} from './subjects'
import {growTimeline} from './weather'

const GLIDE_LIMIT = 200
const MINUTE = 60_000
const TRIP_INTERVAL = 5000

const provisioningSchema = object({
  id: string().required(),
  step: mixed<ProvisioningStep>().oneOf(PROVISIONING_STEPS).required(),
}).required()
const deviceSchema = object({
  imei: string().required(),
  health: object({isHealthy: boolean().required(), rssi: number()}).nullable().default(undefined),
  finishActivation: boolean(),
  vehicleId: string(),
}).required()
const driveSchema = object({
  vehicleId: string().required(),
  action: string()
    .oneOf(['start', 'pause', 'resume', 'stop', 'gap', 'leap', 'oldReport', 'silence', 'impact'])
    .required(),
  intervalMs: number().min(100),
  hasMissedFix: boolean(),
  minutes: number().positive(),
}).required()
const tripSchema = object({
  vehicleId: string().required(),
  points: number().integer().min(2).max(100_000).required(),
}).required()
const vehicleSchema = object({
  id: string().required(),
  patch: array().default([]),
  role: object({
    user: string().required(),
    role: mixed<Role>().oneOf(['admin', 'viewer']).required(),
  }).default(undefined),
}).required()
const fleetSchema = object({
  user: string().required(),
  count: number().integer().min(0).max(1000).required(),
  intervalMs: number().min(100),
}).required()

/** Controls for vehicles, their devices and their drives. */
export function addVehicleControls(control: Control, service: Service) {
  control(
    'POST /sim/vehicle',
    '{id, patch: JSON Patch of the vehicle, role?: {user, role}}',
    ({body}) => {
      const {id, patch, role} = read(vehicleSchema, body)
      const vehicle = findVehicle(service, id)
      const operations = readOperations(patch)
      const hasReadings = operations.some(({path}) => path.startsWith('/stats'))
      changeVehicle(service, vehicle, () => applyPatch(vehicle, operations))
      if (hasReadings) {
        vehicle.stats = {...vehicle.stats, lastUpdated: toIso(service.clock.now())}
        service.realtime.toVehicle(id, 'update', {stats: vehicle.stats})
      }
      if (!role) return
      const user = findUser(service, role.user)
      if (!roleOf(user, id)) throw badRequest('This user does not have the vehicle')
      user.account.vehicles = user.account.vehicles.map(entry =>
        entry.vehicleId === id ? {...entry, role: role.role} : entry,
      )
      service.realtime.toUser(user._id, 'shareUpdate', {role: role.role, vehicleId: id})
    },
  )

  control('POST /sim/provisioning', '{id: of the vehicle, step}', ({body}) => {
    const {id, step} = read(provisioningSchema, body)
    const vehicle = findVehicle(service, id)
    vehicle.deviceProvisioning ??= {_id: service.createId(), history: [], step}
    moveProvisioning(service, vehicle, step)
  })

  control(
    'POST /sim/device',
    '{imei, health?: {isHealthy, rssi?} or null, finishActivation?, vehicleId?: the new vehicle}',
    ({body}) => {
      const {imei, health, finishActivation, vehicleId} = read(deviceSchema, body)
      const device = service.data.devices.get(imei)
      if (!device) throw notFound(`There is no device ${imei}`)
      if (health === null) delete device.health
      if (health) {
        device.health = {
          location: {address: '', lat: 0, lon: 0},
          ...device.health,
          ...health,
          lastCheckIn: toIso(service.clock.now()),
        }
      }
      const next = finishActivation ? device.awaitedBy : vehicleId
      if (finishActivation && !next) throw badRequest('No vehicle awaits this device')
      if (!next) return
      device.needsSubscription = false
      bindDevice(service, device, findVehicle(service, next))
    },
  )

  control(
    'GET /sim/barcode/:imei',
    "a picture of the device's barcode, for a camera",
    ({parameters: {imei = ''}}) => {
      if (!service.data.devices.has(imei)) throw notFound(`There is no device ${imei}`)
      return new Reply(drawBarcode(imei), 200, {'content-type': 'image/svg+xml'})
    },
  )

  control(
    'POST /sim/drive',
    '{vehicleId, action: start, pause, resume, stop, gap, leap, oldReport, silence or impact, intervalMs?, hasMissedFix?, minutes?}',
    ({body}) => {
      const {
        vehicleId,
        action,
        intervalMs,
        hasMissedFix = false,
        minutes = 6,
      } = read(driveSchema, body)
      const {drives} = service
      const vehicle = findVehicle(service, vehicleId)
      if (action === 'start') {
        drives.start(vehicle, intervalMs === undefined ? {} : {intervalMs})
        return
      }
      if (!drives.isDriving(vehicleId)) throw badRequest('This vehicle is not driving')
      if (action === 'pause') drives.pause(vehicleId)
      if (action === 'resume') drives.resume(vehicleId)
      if (action === 'stop') drives.park(vehicleId)
      if (action === 'gap') drives.gap(vehicleId, 12_000, hasMissedFix)
      if (action === 'leap') drives.leap(vehicleId, GLIDE_LIMIT * 1.5)
      if (action === 'oldReport') drives.repeatOldReport(vehicleId)
      if (action === 'impact') return crash(service, vehicleId)
      if (action === 'silence') drives.fallSilent(vehicleId, minutes * MINUTE)
    },
  )

  control(
    'POST /sim/trip',
    '{vehicleId, points}: a past trip of that length, one point every 5 seconds',
    ({body}) => {
      const {vehicleId, points} = read(tripSchema, body)
      const minutes = ((points - 1) * TRIP_INTERVAL) / MINUTE
      const start = service.clock.now() - (minutes + 120) * MINUTE
      const vehicle = {vehicleId: findVehicle(service, vehicleId)._id, intervalMs: TRIP_INTERVAL}
      const {trips} = recordTrips(service.random, vehicle, [{start, minutes}])
      for (const trip of trips) service.data.trips.set(trip._id, trip)
      return {_id: trips[0]?._id}
    },
  )

  control('POST /sim/weather', '{id}: the timeline of this alert grows', ({body}) => {
    growTimeline(service, read(object({id: string().required()}).required(), body).id)
  })

  control(
    'POST /sim/fleet',
    '{user, count, intervalMs?}: so many more vehicles that drive; 0 removes them',
    ({body}) => {
      const {user, count, intervalMs = 5000} = read(fleetSchema, body)
      return startFleet(service, findUser(service, user), {count, intervalMs})
    },
  )
}
