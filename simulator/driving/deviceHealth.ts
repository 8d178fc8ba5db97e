import {toIso} from '../service/clock'
import type {Vehicle} from '../service/data'
import type {Service} from '../service/Service'
import {imeiOf} from '../service/vehicleView'

const USUAL_SIGNAL = -73

/** A device that reports is healthy. */
export function noteReport({clock, data}: Service, vehicle: Vehicle) {
  const device = data.devices.get(imeiOf(vehicle) ?? '')
  const place = vehicle.stats?.location?.value
  if (!device || !place) return
  device.health = {
    rssi: USUAL_SIGNAL,
    ...device.health,
    isHealthy: true,
    lastCheckIn: toIso(clock.now()),
    location: {address: '', lat: place.lat, lon: place.lon},
  }
}
