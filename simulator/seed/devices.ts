import {CITY_CENTRE} from '../city/city'
import type {Device} from '../service/data'
import {namedId} from '../service/random'
import type {Service} from '../service/Service'
import {imeiOf} from '../service/vehicleView'
import type {DeviceHealth} from '../types'
import type {VehicleName} from './garage'

type Health = Pick<DeviceHealth, 'isHealthy' | 'rssi'> & {hoursAgo: number}

/** The devices of the seeded vehicles; one without health has never reported. */
const BOUND: Partial<Record<VehicleName, Health | null>> = {
  commuter: {isHealthy: true, rssi: -67, hoursAgo: 0},
  family: {isHealthy: true, rssi: -81, hoursAgo: 0},
  pickup: {isHealthy: false, rssi: -109, hoursAgo: 76},
  newcomer: {isHealthy: true, hoursAgo: 2},
  installing: null,
  imported: {isHealthy: false, hoursAgo: 240},
  shared: {isHealthy: true, rssi: -72, hoursAgo: 5},
  only: {isHealthy: true, rssi: -75, hoursAgo: 9},
}

export const FREE_DEVICES = {
  free: {imei: '350457791000101', serialNumber: 'QV10000101', needsSubscription: false},
  needsSubscription: {imei: '350457791000202', serialNumber: 'QV10000202', needsSubscription: true},
  /** These two end in the same six digits. */
  twin: {imei: '350457791777303', serialNumber: 'QV10000303', needsSubscription: false},
  otherTwin: {imei: '350457792777303', serialNumber: 'QV10000404', needsSubscription: false},
} satisfies Record<string, Device>

/** Decodable, and decoded without a model. Any other VIN is unknown. */
export const VINS = {
  decodable: '1HGCV1F34MA512345',
  withoutModel: '3VWC57BU0KM098765',
}

export function seedDevices({data, clock}: Service) {
  for (const device of Object.values<Device>(FREE_DEVICES)) {
    data.devices.set(device.imei, {...device})
  }
  for (const [name, health] of Object.entries(BOUND)) {
    const vehicle = data.vehicles.get(namedId(`vehicle ${name}`))
    const imei = vehicle && imeiOf(vehicle)
    if (!vehicle || !imei) continue
    const place = vehicle.stats?.location?.value
    const device: Device = {
      imei,
      serialNumber: `QV${imei.slice(-8)}`,
      needsSubscription: false,
      vehicleId: vehicle._id,
    }
    if (health) {
      device.health = {
        isHealthy: health.isHealthy,
        ...(health.rssi !== undefined && {rssi: health.rssi}),
        lastCheckIn: new Date(clock.now() - health.hoursAgo * 3_600_000).toISOString(),
        location: {
          address: '',
          lat: place?.lat ?? CITY_CENTRE.latitude,
          lon: place?.lon ?? CITY_CENTRE.longitude,
        },
      }
    }
    data.devices.set(imei, device)
  }
  data.decodableVins.set(VINS.decodable, {
    model: {make: 'Honda', name: 'Accord', year: 2021},
    bodyType: 'Sedan',
    standardEngine: '1.5L I4 16V Turbo',
  })
  data.decodableVins.set(VINS.withoutModel, {bodyType: 'Sedan'})
}
