import {GeoJSONVT} from '@maplibre/geojson-vt'
import type {Feature, Geometry} from 'geojson'

import {createNamedRandom} from '../service/random'
import type {LonLat} from '../types'
import {createBuildings, createCity, layOutPark, type RoadClass} from './city'
import {createRegion} from './region'

/** Tiles for higher zooms are drawn from these. */
export const FINEST_ZOOM = 14

type Properties = Record<string, string | number>

const feature = (geometry: Geometry, properties: Properties): Feature => ({
  type: 'Feature',
  properties,
  geometry,
})
const area = (ring: LonLat[], properties: Properties, hole?: LonLat[]) =>
  feature({type: 'Polygon', coordinates: hole ? [ring, hole] : [ring]}, properties)
const line = (coordinates: LonLat[], properties: Properties) =>
  feature({type: 'LineString', coordinates}, properties)
const point = (coordinates: LonLat, properties: Properties) =>
  feature({type: 'Point', coordinates}, properties)

const OPEN_CLASSES: Record<RoadClass, string> = {
  street: 'minor',
  secondary: 'secondary',
  primary: 'primary',
  motorway: 'motorway',
}

const wholeEarth: LonLat[] = [
  [-180, -85],
  [180, -85],
  [180, 85],
  [-180, 85],
  [-180, -85],
]

/** The zoom from which on each layer is included. */
export const FIRST_ZOOMS: Record<string, number> = {
  building: 14,
  park: 12,
  minor: 12,
  secondary: 9,
  primary: 8,
}

function createTraffic(roads: {class: string; coordinates: LonLat[]}[]) {
  const random = createNamedRandom('traffic')
  const busy = roads.filter(road => road.class !== 'minor')
  return busy.flatMap(({coordinates}) => {
    const stretches: Feature[] = []
    for (let start = 0; start < coordinates.length - 1; start += 9) {
      const chance = random()
      const congestion =
        chance < 0.7 ? 'low' : chance < 0.88 ? 'moderate' : chance < 0.97 ? 'heavy' : 'severe'
      stretches.push(line(coordinates.slice(start, start + 10), {congestion}))
    }
    return stretches
  })
}

/** The city and the country around it, in the layers that open street maps commonly have. */
export function createBaseMapLayers(): Record<string, GeoJSONVT> {
  const city = createCity()
  const region = createRegion()
  const parks = city.parks.map(layOutPark)
  const roads = [
    ...city.roads.map(road => ({...road, class: OPEN_CLASSES[road.class]})),
    ...region.highways,
  ]
  const layers = {
    landcover: [
      ...parks.map(({ring}) => area(ring, {class: 'grass'})),
      ...region.woods.map(wood => area(wood, {class: 'wood'})),
    ],
    water: [
      area(wholeEarth, {class: 'ocean'}, region.coast),
      area(region.lake.ring, {class: 'lake'}),
      area(city.river.ring, {class: 'river'}),
    ],
    waterway: [line(city.river.line, {class: 'river', name: city.river.name})],
    water_name: [point(region.lake.centre, {class: 'lake', name: region.lake.name})],
    boundary: region.borders.map(border => line(border, {admin_level: 4})),
    building: createBuildings(city).map(ring => area(ring, {class: 'building'})),
    transportation: roads.map(road => line(road.coordinates, {class: road.class})),
    transportation_name: roads.map(road =>
      line(road.coordinates, {class: road.class, name: road.name}),
    ),
    traffic: createTraffic(roads),
    poi: parks.map(park => point(park.middle, {class: 'park', name: park.name})),
    place: region.towns.map(town => point(town.place, {class: town.class, name: town.name})),
  }
  return Object.fromEntries(
    Object.entries(layers).map(([name, features]) => [
      name,
      new GeoJSONVT({type: 'FeatureCollection', features}, {maxZoom: FINEST_ZOOM}),
    ]),
  )
}
