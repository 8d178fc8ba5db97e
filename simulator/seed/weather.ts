import {CITY_CENTRE} from '../city/city'
import {toIso} from '../service/clock'
import type {Data} from '../service/data'
import {namedId} from '../service/random'
import type {Service} from '../service/Service'
import type {Area, LonLat, RoutePoint, WeatherAlert, WeatherTimeline} from '../types'
import type {VehicleName} from './garage'
import {vehicleId} from './vehicles'

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const SNAPSHOTS = 13

export const STORM = namedId('weather storm')

/** A ring around a place so many degrees east and north of the city's centre. */
function ring(east: number, north: number, width: number, height: number): LonLat[] {
  const corners = Array.from({length: 12}, (_, index): LonLat => {
    const angle = (index / 12) * Math.PI * 2
    const wobble = 1 + 0.12 * Math.sin(index * 2.6)
    return [
      Number((CITY_CENTRE.longitude + east + width * wobble * Math.cos(angle)).toFixed(5)),
      Number((CITY_CENTRE.latitude + north + height * wobble * Math.sin(angle)).toFixed(5)),
    ]
  })
  return [...corners, ...corners.slice(0, 1)]
}

type Seeded = Pick<WeatherAlert, 'event' | 'severity' | 'description' | 'geometry'> & {
  centre: LonLat
}

const centre = (east: number, north: number): LonLat => [
  CITY_CENTRE.longitude + east,
  CITY_CENTRE.latitude + north,
]

const STORM_AREA: Area = {type: 'Polygon', coordinates: [ring(0.01, 0.01, 0.05, 0.035)]}

const ALERTS: Record<string, Seeded> = {
  storm: {
    event: 'Severe Thunderstorm Warning',
    severity: 'Severe',
    description:
      'A line of strong thunderstorms moves east over the city.\n\nGusts of 60 mph and hail the size of quarters.',
    geometry: STORM_AREA,
    centre: centre(0.01, 0.01),
  },
  /** Overlaps the storm. */
  flood: {
    event: 'Flash Flood Warning',
    severity: 'Extreme',
    description: 'Low streets along the river are under water. Turn around, do not drown.',
    geometry: {type: 'Polygon', coordinates: [ring(0.04, -0.01, 0.045, 0.02)]},
    centre: centre(0.04, -0.01),
  },
  heat: {
    event: 'Heat Advisory',
    severity: 'Moderate',
    description: 'Heat index values up to 103. The lake front stays cooler.',
    geometry: {
      type: 'Polygon',
      coordinates: [ring(-0.14, 0.05, 0.07, 0.05), ring(-0.14, 0.05, 0.025, 0.02).reverse()],
    },
    centre: centre(-0.14, 0.05),
  },
  fog: {
    event: 'Dense Fog Advisory',
    severity: 'Minor',
    description: 'Visibility a quarter mile or less in two separate areas.',
    geometry: {
      type: 'MultiPolygon',
      coordinates: [[ring(0.1, 0.09, 0.03, 0.02)], [ring(0.19, 0.06, 0.035, 0.025)]],
    },
    centre: centre(0.14, 0.08),
  },
}

/** Where a vehicle was during its last trips. */
const lastWay = (data: Data, id: string): RoutePoint[] =>
  [...data.trips.values()]
    .filter(trip => trip.vehicleId === id)
    .slice(-4)
    .flatMap(trip => trip.points)

function describeStorm(alert: WeatherAlert, {data, clock}: Service): WeatherTimeline {
  const {_id, uniqueId, effectiveDate, expireDate, event, severity, certainty, urgency} = alert
  const names: VehicleName[] = ['commuter', 'pickup']
  const vehicles = names.flatMap(name => data.vehicles.get(vehicleId(name)) ?? [])
  const ways = new Map(vehicles.map(({_id: id}) => [id, lastWay(data, id)]))
  const start = clock.now() - (SNAPSHOTS - 1) * 10 * MINUTE
  return {
    weatherAlertId: _id,
    uniqueId,
    center: alert.center,
    effectiveDate,
    expireDate,
    geometries: [{type: 'Polygon', coordinates: [ring(-0.05, 0.015, 0.035, 0.03)]}, STORM_AREA],
    descriptions: ['Thunderstorms form west of the city.', alert.description],
    vehicleDetails: vehicles.map(({_id: id, model, nickName, userPhoto}) => ({
      _id: id,
      make: model?.make ?? '',
      model: model?.name ?? '',
      nickName: nickName ?? '',
      photoKey: userPhoto?.Key ?? '',
      year: model?.year ?? 0,
    })),
    snapshots: Array.from({length: SNAPSHOTS}, (_, index) => {
      const time = start + index * 10 * MINUTE
      const isLate = index >= SNAPSHOTS / 2
      return {
        timestamp: toIso(time),
        details: {
          event,
          severity: isLate ? severity : 'Moderate',
          certainty,
          urgency,
          geometryIndex: isLate ? 1 : 0,
          descriptionIndex: isLate ? 1 : 0,
        },
        vehicleLocations: vehicles.flatMap(({_id: id}) => {
          const point = ways.get(id)?.findLast(({timestamp}) => Date.parse(timestamp) <= time)
          if (!point) return []
          const coordinates: LonLat = [point.longitude, point.latitude]
          return [{location: {geometry: {coordinates}, properties: {vehicleId: id}}}]
        }),
      }
    }),
  }
}

export function seedWeather(service: Service) {
  const {data, clock} = service
  for (const [name, {centre: coordinates, ...seeded}] of Object.entries(ALERTS)) {
    const alert: WeatherAlert = {
      ...seeded,
      _id: namedId(`weather ${name}`),
      uniqueId: {station: 'KLOT', state: 'IL', id: name.toUpperCase()},
      certainty: 'Likely',
      urgency: 'Expected',
      effectiveDate: toIso(clock.now() - 3 * HOUR),
      expireDate: toIso(clock.now() + 30 * HOUR),
      center: {type: 'Point', coordinates},
    }
    if (alert._id === STORM) {
      alert.userAlertDetails = {weatherAlertId: alert._id}
      data.weatherTimelines.set(alert._id, describeStorm(alert, service))
    }
    data.weatherAlerts.set(alert._id, alert)
  }
}
