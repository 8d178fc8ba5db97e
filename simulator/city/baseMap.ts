import {gzipSync} from 'node:zlib'
import type {GeoJSONVT, GeoJSONVTFeature} from '@maplibre/geojson-vt'
import {fromGeojsonVt} from '@maplibre/vt-pbf'

import {OWN_ADDRESS} from '../service/ownAddress'
import {Reply} from '../service/router'
import type {Family} from '../service/Service'
import {createBaseMapLayers, FINEST_ZOOM, FIRST_ZOOMS} from './baseMapLayers'

let layers: Record<string, GeoJSONVT> | undefined
const tiles = new Map<string, Buffer>()

function drawTile(zoom: number, x: number, y: number) {
  layers ??= createBaseMapLayers()
  const isShown = (roadClass: unknown) => zoom >= (FIRST_ZOOMS[String(roadClass)] ?? 0)
  const content = Object.entries(layers).flatMap(([name, layer]) => {
    const all: GeoJSONVTFeature[] = layer.getTile(zoom, x, y)?.features ?? []
    const features = all.filter(({tags}) => isShown(tags?.class))
    return features.length > 0 ? [[name, {features}] as const] : []
  })
  return gzipSync(fromGeojsonVt(Object.fromEntries(content), {version: 2, extent: 4096}))
}

/** The streets that the vehicles drive on, as tiles for the browser's map. */
export const baseMap: Family = ({open}) => {
  const cached = {'cache-control': 'public, max-age=3600'}

  open(
    'GET /base-map',
    () =>
      new Reply(
        {
          tilejson: '3.0.0',
          tiles: [`${OWN_ADDRESS}/base-map/{z}/{x}/{y}`],
          minzoom: 0,
          maxzoom: FINEST_ZOOM,
        },
        200,
        cached,
      ),
  )

  open('GET /base-map/:zoom/:x/:y', ({parameters}) => {
    const {zoom, x, y} = parameters
    const name = `${zoom}/${x}/${y}`
    const tile = tiles.get(name) ?? drawTile(Number(zoom), Number(x), Number(y))
    tiles.set(name, tile)
    return new Reply(tile, 200, {
      ...cached,
      'content-type': 'application/vnd.mapbox-vector-tile',
      'content-encoding': 'gzip',
    })
  })
}
