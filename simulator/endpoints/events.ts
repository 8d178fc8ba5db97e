import {readableVehicle, roleOf} from '../service/access'
import type {User} from '../service/data'
import type {Family} from '../service/Service'
import {badRequest, notFound} from '../service/ServiceError'
import type {Area, LonLat, WeatherAlert} from '../types'

const CORNER = /^n\.(-?\d+(?:\.\d+)?)$/

const cornersOf = ({coordinates, type}: Area): LonLat[] =>
  type === 'Polygon' ? coordinates.flat() : coordinates.flat(2)

type Frame = {west: number; south: number; east: number; north: number}

const frameOf = (corners: LonLat[]): Frame => {
  const longitudes = corners.map(([longitude]) => longitude)
  const latitudes = corners.map(([, latitude]) => latitude)
  return {
    west: Math.min(...longitudes),
    south: Math.min(...latitudes),
    east: Math.max(...longitudes),
    north: Math.max(...latitudes),
  }
}

const overlap = (one: Frame, other: Frame) =>
  one.west <= other.east &&
  other.west <= one.east &&
  one.south <= other.north &&
  other.south <= one.north

/** Impacts of vehicles, and weather alerts. */
export const events: Family = ({signedIn}, service) => {
  signedIn('GET /vehicleevents/:eventId', ({user, parameters}) => {
    const impact = service.data.impacts.get(parameters.eventId)
    if (!impact) throw notFound('No such event')
    readableVehicle(service, {user, parameters: {vehicleId: impact.vehicleId}})
    return impact
  })

  const concerns = (user: User, {_id}: WeatherAlert) =>
    service.data.weatherTimelines
      .get(_id)
      ?.vehicleDetails.some(vehicle => roleOf(user, vehicle._id))

  signedIn('GET /weather-alerts/geo-json-search', ({user, query}) => {
    const read = (name: string) => {
      const number = CORNER.exec(query.text(name) ?? '')?.[1]
      if (number === undefined) throw badRequest(`"${name}" must look like n.41.5`)
      return Number(number)
    }
    // Named after two corners, but callers mix them up, so the frame is calculated.
    const shown = frameOf([
      [read('minLng'), read('minLat')],
      [read('maxLng'), read('maxLat')],
    ])
    const now = service.clock.now()
    const isInForce = ({effectiveDate, expireDate}: WeatherAlert) =>
      Date.parse(effectiveDate) <= now && now < Date.parse(expireDate)
    return [...service.data.weatherAlerts.values()]
      .filter(alert => isInForce(alert) && overlap(shown, frameOf(cornersOf(alert.geometry))))
      .map(({userAlertDetails, ...alert}) =>
        concerns(user, {...alert}) ? {...alert, userAlertDetails} : alert,
      )
  })

  signedIn('GET /weather-alerts/aggregate-view/:weatherAlertId', ({user, parameters}) => {
    const timeline = service.data.weatherTimelines.get(parameters.weatherAlertId)
    if (!timeline) throw notFound('No such weather alert')
    return {
      ...timeline,
      vehicleDetails: timeline.vehicleDetails.filter(({_id}) => roleOf(user, _id)),
      snapshots: timeline.snapshots.map(snapshot => ({
        ...snapshot,
        vehicleLocations: snapshot.vehicleLocations.filter(({location}) =>
          roleOf(user, location.properties.vehicleId),
        ),
      })),
    }
  })
}
