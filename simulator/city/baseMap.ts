import {gzipSync} from 'node:zlib'
import {Reply} from '../service/router'
import type {Family} from '../service/Service'
import type {LonLat} from '../types'
import {createCity} from './city'

const round = (ring: LonLat[]) =>
  ring.map(position => position.map(degrees => Math.round(degrees * 1e6) / 1e6))

/** The streets that the vehicles drive on, as GeoJSON for the browser's map. */
function describeCity() {
  const {roads, water, parks, buildings} = createCity()
  const areas = Object.entries({water, park: parks, building: buildings}).flatMap(
    ([kind, shapes]) =>
      shapes.map(({name, ring}) => ({
        type: 'Feature',
        properties: {kind, ...(name && {name})},
        geometry: {type: 'Polygon', coordinates: [round(ring)]},
      })),
  )
  const lines = roads.map(road => ({
    type: 'Feature',
    properties: {kind: 'road', class: road.class, name: road.name},
    geometry: {type: 'LineString', coordinates: round(road.coordinates)},
  }))
  return gzipSync(JSON.stringify({type: 'FeatureCollection', features: [...areas, ...lines]}))
}

let compressed: Buffer | undefined

export const baseMap: Family = ({open}) => {
  // Every browser takes gzip, and the same answer serves them all.
  open('GET /base-map', () => {
    compressed ??= describeCity()
    return new Reply(compressed, 200, {
      'content-type': 'application/geo+json',
      'content-encoding': 'gzip',
      'cache-control': 'public, max-age=3600',
    })
  })
}
