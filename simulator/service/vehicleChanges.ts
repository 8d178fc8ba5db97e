import type {Vehicle} from './data'
import type {Service} from './Service'

/** The members whose changes are announced to the application, which then fetches the vehicle. */
const readWatched = ({imei, vin, nickName, model}: Vehicle) => ({
  '/imei': imei,
  '/vin': vin,
  '/nickName': nickName,
  '/model/make': model?.make,
  '/model/name': model?.name,
  '/model/year': model?.year,
})

/** Changes a vehicle, and announces the changed members to everyone who watches it. */
export function changeVehicle(service: Service, vehicle: Vehicle, change: () => void) {
  const before = new Map(Object.entries(structuredClone(readWatched(vehicle))))
  change()
  const operations = Object.entries(readWatched(vehicle)).flatMap(([path, value]) => {
    const former = before.get(path)
    if (JSON.stringify(former) === JSON.stringify(value)) return []
    if (value === undefined) return [{op: 'remove', path}]
    return [{op: former === undefined ? 'add' : 'replace', path, value}]
  })
  if (operations.length > 0) service.realtime.toVehicle(vehicle._id, 'patch', operations)
}
