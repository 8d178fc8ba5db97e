import {CITY_CENTRE} from '../city/city'
import {toIso} from '../service/clock'
import type {Data} from '../service/data'
import {isWithin} from '../service/isWithin'
import {namedId} from '../service/random'
import type {Service} from '../service/Service'
import type {
  Area,
  Coordinate,
  LonLat,
  RoutePoint,
  VehicleLocation,
  WeatherAlert,
  WeatherTimeline,
} from '../types'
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

const polygon = (...coordinates: LonLat[][]): Area => ({type: 'Polygon', coordinates})

type Seeded = Pick<WeatherAlert, 'event' | 'severity' | 'description' | 'geometry'> & {
  centre: LonLat
}

const centre = (east: number, north: number): LonLat => [
  CITY_CENTRE.longitude + east,
  CITY_CENTRE.latitude + north,
]

/** The storm moves east. In the end it covers the whole city, wherever the vehicles are. */
const STORM_PHASES = [
  {
    severity: 'Moderate',
    geometry: polygon(ring(-0.2, 0, 0.06, 0.05)),
    description: 'Thunderstorms form west of the city.',
  },
  {
    severity: 'Moderate',
    geometry: polygon(ring(-0.08, 0, 0.07, 0.06)),
    description: 'Thunderstorms reach the city.',
  },
  {
    severity: 'Severe',
    geometry: polygon(ring(0, 0, 0.11, 0.08)),
    description:
      'A line of strong thunderstorms moves east over the city.\n\nGusts of 60 mph and hail the size of quarters.',
  },
]

const ALERTS: Record<string, Seeded> = {
  storm: {
    ...STORM_PHASES.at(-1)!,
    event: 'Severe Thunderstorm Warning',
    centre: centre(0, 0),
  },
  /** Overlaps the storm. */
  flood: {
    event: 'Flash Flood Warning',
    severity: 'Extreme',
    description: 'Low streets along the river are under water. Turn around, do not drown.',
    geometry: polygon(ring(0.04, -0.01, 0.045, 0.02)),
    centre: centre(0.04, -0.01),
  },
  heat: {
    event: 'Heat Advisory',
    severity: 'Moderate',
    description: 'Heat index values up to 103. The lake front stays cooler.',
    geometry: polygon(ring(-0.14, 0.05, 0.07, 0.05), ring(-0.14, 0.05, 0.025, 0.02).reverse()),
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

/** The entry of a vehicle in a snapshot, which lists those within the alert. */
export function locateWithin(
  {coordinates: areas, type}: Area,
  vehicleId: string,
  place: Coordinate | undefined,
): VehicleLocation[] {
  const outlines = type === 'Polygon' ? [areas[0]!] : areas.map(([outline]) => outline!)
  if (!place || !outlines.some(outline => isWithin(place, outline))) return []
  const coordinates: LonLat = [place.longitude, place.latitude]
  return [{location: {geometry: {coordinates}, properties: {vehicleId}}}]
}

function describeStorm(alert: WeatherAlert, {data, clock}: Service): WeatherTimeline {
  const {_id, uniqueId, effectiveDate, expireDate, event, certainty, urgency} = alert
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
    geometries: STORM_PHASES.map(({geometry}) => geometry),
    descriptions: STORM_PHASES.map(({description}) => description),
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
      const phase = Math.floor((index / SNAPSHOTS) * STORM_PHASES.length)
      const {geometry, severity} = STORM_PHASES[phase]!
      const grade = {event, severity, certainty, urgency}
      return {
        timestamp: toIso(time),
        details: {...grade, geometryIndex: phase, descriptionIndex: phase},
        vehicleLocations: vehicles.flatMap(({_id: id}) =>
          locateWithin(
            geometry,
            id,
            ways.get(id)?.findLast(({timestamp}) => Date.parse(timestamp) <= time),
          ),
        ),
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
