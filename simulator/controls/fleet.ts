import {roads} from '../city/roads'
import {templateUrl} from '../pictures/vehiclePictures'
import type {User, Vehicle} from '../service/data'
import {namedId, pick} from '../service/random'
import {grantRole, removeVehicle} from '../service/roles'
import type {Service} from '../service/Service'

const BACKGROUNDS = ['#1f69f2', '#1b9e5a', '#f28c28', '#8e24aa', '#c0392b', '#16807a']

/**
 * Gives a user many vehicles that all drive. Their reports are spread over the interval, as those of
 * real devices are. The application learns of the vehicles at its next start.
 */
export function startFleet(
  service: Service,
  user: User,
  {count, intervalMs}: {count: number; intervalMs: number},
) {
  const {data, drives, random} = service
  const ids = Array.from({length: 1000}, (_, index) => namedId(`fleet ${user._id} ${index}`))
  for (const id of ids) {
    const vehicle = data.vehicles.get(id)
    if (vehicle) removeVehicle(service, vehicle)
  }
  const vehicleIds = ids.slice(0, count)
  for (const [index, _id] of vehicleIds.entries()) {
    const imei = String(350_457_800_000_000 + index)
    data.devices.set(imei, {
      imei,
      serialNumber: `QV${imei.slice(-8)}`,
      needsSubscription: false,
      vehicleId: _id,
    })
    const vehicle: Vehicle = {
      _id,
      primaryUser: {userId: user._id},
      nickName: `Fleet ${index + 1}`,
      model: {year: 2024, make: 'Ford', name: 'Transit'},
      imei: {imei, subscription: {status: 'active'}},
      avatar: {
        templateUrl: templateUrl('truck'),
        foregroundColor: '#ffffff',
        backgroundColor: BACKGROUNDS[index % BACKGROUNDS.length] ?? '#1f69f2',
      },
    }
    data.vehicles.set(_id, vehicle)
    grantRole(service, {vehicle, user, role: 'admin'})
    drives.start(vehicle, {
      intervalMs,
      drivenMs: intervalMs * 2,
      nextAfterMs: (intervalMs * index) / count,
      from: pick(random, roads()),
    })
  }
  return {vehicleIds}
}
