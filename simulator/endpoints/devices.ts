import {boolean, mixed, object, string} from 'yup'

import {addressAt} from '../city/roads'
import {setProvisioningStep} from '../driving/provisioning'
import {changeableVehicle, roleOf} from '../service/access'
import type {Device, User, Vehicle} from '../service/data'
import {read} from '../service/input'
import type {Family, Service} from '../service/Service'
import {badRequest, conflict, notFound, ServiceError} from '../service/ServiceError'
import {changeVehicle} from '../service/vehicleChanges'
import {PROVISIONING_STEPS, type ProvisioningStep} from '../types'

const IMEI_DIGITS = /^(\d{15}|\d{6})$/

/** The service alone sets these, when it has heard from the device or has not. */
const OWN_STEPS = new Set<ProvisioningStep>(['WAITING24', 'HELP', 'SUCCESS'])

const bindingSchema = object({
  imeiEntryMethod: string().oneOf(['barcodeScanner', 'keyedIn']).required(),
  imeiEntrySource: string().required(),
  partialImeiMatch: boolean().required(),
}).required()

const integrationSchema = object({
  applicationId: string().required(),
  imei: string().required(),
  userId: string().required(),
}).required()

const stepSchema = object({
  step: mixed<ProvisioningStep>().oneOf(PROVISIONING_STEPS).required(),
}).required()

/** Moves a device to a vehicle, away from the one that had it. */
export function bindDevice(service: Service, device: Device, vehicle: Vehicle) {
  const former = device.vehicleId ? service.data.vehicles.get(device.vehicleId) : undefined
  if (former === vehicle) return
  if (former) {
    service.drives.park(former._id)
    changeVehicle(service, former, () => {
      delete former.imei
      delete former.deviceProvisioning
    })
  }
  for (const other of service.data.devices.values()) {
    if (other.vehicleId === vehicle._id) delete other.vehicleId
  }
  device.vehicleId = vehicle._id
  changeVehicle(service, vehicle, () => {
    vehicle.imei = {imei: device.imei, subscription: {status: 'active'}}
    vehicle.deviceProvisioning = {_id: service.createId(), history: [], step: 'INITIAL'}
  })
}

/** The device that someone means by its number or the last six digits of it. */
export function findDevice({data}: Service, user: User, digits: string): Device {
  if (!IMEI_DIGITS.test(digits)) throw badRequest('An IMEI has 15 digits, its short form six')
  const [device, ...others] = [...data.devices.values()].filter(({imei}) => imei.endsWith(digits))
  if (!device) throw notFound('Device not found')
  if (others.length > 0) throw conflict('Several devices match', 'multipleImeisFound')
  const vehicle = device.vehicleId ? data.vehicles.get(device.vehicleId) : undefined
  if (vehicle && roleOf(user, vehicle._id) !== 'admin') {
    throw conflict('The device belongs to another vehicle', 'belongsToUnownedVehicle')
  }
  return device
}

export const devices: Family = ({signedIn}, service) => {
  signedIn('GET /devices/lookup', ({query}) => {
    const text = query.text('searchString')
    const device = [...service.data.devices.values()].find(
      ({imei, serialNumber}) => imei === text || serialNumber === text,
    )
    if (!device) throw notFound('Device not found')
    return {imei: device.imei}
  })

  signedIn('PUT /vehicles/:vehicleId/imeis/*:imei', call => {
    const vehicle = changeableVehicle(service, call)
    read(bindingSchema, call.body)
    const device = findDevice(service, call.user, call.parameters.imei)
    if (device.needsSubscription) {
      device.awaitedBy = vehicle._id
      throw new ServiceError(402, {message: 'The device needs a subscription'})
    }
    bindDevice(service, device, vehicle)
    return {imei: device.imei}
  })

  signedIn('GET /device-health/:imei', ({parameters: {imei}, user}) => {
    const device = service.data.devices.get(imei)
    const isOwn = device?.vehicleId !== undefined && roleOf(user, device.vehicleId) !== undefined
    if (!isOwn || !device.health) throw notFound('The device has not reported yet')
    const {lat, lon} =
      service.data.vehicles.get(device.vehicleId ?? '')?.stats?.location?.value ??
      device.health.location
    const address = addressAt({latitude: lat, longitude: lon})
    return {imei, ...device.health, location: {address, lat, lon}}
  })

  const provisionedVehicle = (user: User, provisioningId: string) => {
    const vehicle = [...service.data.vehicles.values()].find(
      ({deviceProvisioning}) => deviceProvisioning?._id === provisioningId,
    )
    if (!vehicle) throw notFound('No such provisioning')
    return changeableVehicle(service, {user, parameters: {vehicleId: vehicle._id}})
  }

  signedIn('PUT /device-provisioning/:id', ({user, parameters, body}) => {
    const vehicle = provisionedVehicle(user, parameters.id)
    const {step} = read(stepSchema, body)
    if (OWN_STEPS.has(step)) throw badRequest(`"${step}" is set by the service alone`)
    setProvisioningStep(service, vehicle, step)
    return vehicle.deviceProvisioning
  })

  signedIn('POST /device-provisioning/:id/help', ({user, parameters}) => {
    const vehicle = provisionedVehicle(user, parameters.id)
    setProvisioningStep(service, vehicle, 'HELP')
    return vehicle.deviceProvisioning
  })

  signedIn('POST /maker/devices', ({user, body}) => {
    const {applicationId, imei, userId} = read(integrationSchema, body)
    if (userId !== user._id) throw new ServiceError(403, {message: 'Only for your own account'})
    const {vehicleId} = service.data.devices.get(imei) ?? {}
    if (!vehicleId || !roleOf(user, vehicleId)) throw notFound('Device not found')
    service.data.integrations.push({applicationId, imei, userId})
  })
}
