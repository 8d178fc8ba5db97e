import {array, boolean, number, object, string} from 'yup'

import {addressAt} from '../city/roads'
import {templateUrl} from '../pictures/vehiclePictures'
import {changeableVehicle, ownVehicle, readableVehicle} from '../service/access'
import type {Vehicle} from '../service/data'
import {read} from '../service/input'
import {applyPatch, readPatch} from '../service/patch'
import {grantRole, removeVehicle} from '../service/roles'
import type {Family, Service} from '../service/Service'
import {badRequest, conflict, notFound} from '../service/ServiceError'
import {changeVehicle} from '../service/vehicleChanges'
import {singleVehicle} from '../service/vehicleView'
import type {Iso} from '../types'

const VIN = /^[A-HJ-NPR-Z0-9]{17}$/

const modelSchema = object({
  make: string().required(),
  name: string().required(),
  year: number().integer().required(),
})
const newVehicleSchema = object({
  vin: string().required(),
  model: modelSchema.required(),
  bodyType: string(),
  standardEngine: string(),
  vinNotDecodable: boolean(),
}).required()

const text = () => string().defined().nullable()
const odometerSchema = number().min(0).required()
const patchable = {
  '/nickName': text(),
  '/licensePlate': object().nullable(),
  '/licensePlate/number': text(),
  '/model': modelSchema.nullable(),
  '/model/make': text(),
  '/model/name': text(),
  '/model/year': number().integer().nullable(),
  '/bodyType': text(),
  '/standardEngine': text(),
  '/stats': object({
    odometer: object({manual: object({value: odometerSchema}).required()}).required(),
  }).required(),
}

const statsChangeSchema = patchable['/stats']

function writeOdometer(service: Service, vehicle: Vehicle, miles: number) {
  const lastUpdated: Iso = new Date(service.clock.now()).toISOString()
  const odometer = {
    ...vehicle.stats?.odometer,
    computed: miles,
    manual: {needsUpdate: false, lastUpdated},
  }
  vehicle.stats = {...vehicle.stats, odometer}
  service.realtime.toVehicle(vehicle._id, 'update', {
    stats: {odometer, lastUpdated: vehicle.stats.lastUpdated},
  })
}

/** The position's address, kept with it until the vehicle moves on. */
function lookUpAddress(vehicle: Vehicle): string {
  const place = vehicle.stats?.location?.value
  if (!place) throw notFound('The vehicle has no position yet')
  place.address ??= addressAt({latitude: place.lat, longitude: place.lon})
  return place.address
}

export const vehicles: Family = ({signedIn}, service) => {
  const isRegistered = (vin: string) =>
    [...service.data.vehicles.values()].some(vehicle => vehicle.vin === vin)

  signedIn('GET /vehicles/:vehicleId', call => {
    const vehicle = readableVehicle(service, call)
    if (call.query.flag('reverseGeocodeAddress') && vehicle.stats?.location) lookUpAddress(vehicle)
    return singleVehicle(service, call.user, vehicle)
  })

  signedIn('GET /vehicles/:vehicleId/address', call => ({
    address: lookUpAddress(readableVehicle(service, call)),
  }))

  signedIn('GET /vehicles/decoder/:vin', ({parameters}) => {
    const vin = parameters.vin.toUpperCase()
    if (!VIN.test(vin)) throw badRequest('A VIN has 17 characters, and never I, O or Q')
    if (isRegistered(vin)) throw conflict('This vehicle is registered already')
    const decoded = service.data.decodableVins.get(vin)
    if (!decoded) throw notFound('The VIN cannot be decoded')
    return {vin, ...decoded}
  })

  signedIn('POST /vehicles', ({user, body}) => {
    const {vin, model, bodyType, standardEngine, vinNotDecodable} = read(newVehicleSchema, body)
    if (!VIN.test(vin)) throw badRequest('A VIN has 17 characters, and never I, O or Q')
    if (isRegistered(vin)) throw conflict('This vehicle exists already')
    const vehicle: Vehicle = {
      _id: service.createId(),
      primaryUser: {userId: user._id},
      vin,
      model,
      ...(bodyType && {bodyType}),
      ...(standardEngine && {standardEngine}),
      ...(vinNotDecodable && {vinNotDecodable}),
      avatar: {
        templateUrl: templateUrl('sedan'),
        foregroundColor: '#ffffff',
        backgroundColor: '#1f69f2',
      },
    }
    service.data.vehicles.set(vehicle._id, vehicle)
    grantRole(service, {vehicle, user, role: 'admin'})
    const document = singleVehicle(service, user, vehicle)
    service.realtime.toUser(user._id, 'vehicleCreated', {vehicle: document})
    return document
  })

  signedIn('PATCH /vehicles/:vehicleId', call => {
    const vehicle = changeableVehicle(service, call)
    const operations = readPatch(call.body, patchable)
    const isReading = ({path}: {path: string}) => path === '/stats'
    changeVehicle(service, vehicle, () =>
      applyPatch(
        vehicle,
        operations.filter(operation => !isReading(operation)),
      ),
    )
    // Only the odometer comes this way: put in as it is, it would drop all other readings.
    for (const {value, op} of operations.filter(isReading)) {
      if (op === 'remove') continue
      writeOdometer(service, vehicle, read(statsChangeSchema, value).odometer.manual.value)
    }
  })

  signedIn('PUT /vehicles/:vehicleId/odometer', call => {
    const vehicle = changeableVehicle(service, call)
    const {value} = read(object({value: odometerSchema}).required(), call.body)
    writeOdometer(service, vehicle, value)
  })

  signedIn('DELETE /vehicles/:vehicleId', call => {
    removeVehicle(service, ownVehicle(service, call))
  })

  signedIn('PUT /vehicles/change-sort-order', ({user, body}) => {
    const order = read(array(string().required()).required(), body)
    const place = ({vehicleId}: {vehicleId: string}) => {
      const index = order.indexOf(vehicleId)
      return index === -1 ? order.length : index
    }
    user.account.vehicles = user.account.vehicles.toSorted((a, b) => place(a) - place(b))
    service.realtime.toUser(user._id, 'vehiclesOrderingUpdate', {vehicles: user.account.vehicles})
  })
}
