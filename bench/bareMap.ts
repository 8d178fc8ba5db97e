import {Map as BareMap, type GeoJSONSource} from 'maplibre-gl'
import {io} from 'socket.io-client'

import {baseMapColors} from '@/components/Map/browser/baseMapColors'
import {baseMapLayers, baseMapStyle} from '@/components/Map/browser/baseMapStyle'
import {buildConfig} from '@/platform/buildConfig/buildConfig'

type Position = [longitude: number, latitude: number]

const GLIDE = 5650
/** Positions that come within this time are drawn together, as the application does. */
const BATCH = 500

/** Draws the same map and the same movement as the application, and does nothing else. The first vehicle
 * glides in the middle of the map. */
function follow([followedId = '', ...otherIds]: string[]) {
  const map = new BareMap({
    container: document.body,
    style: baseMapStyle(
      buildConfig.BASE_MAP_URL,
      baseMapLayers(baseMapColors('standard', []), 'standard', false),
    ),
    zoom: 15,
    attributionControl: false,
    maxPitch: 0,
  })
  const socket = io({transports: ['websocket']})
  const listen = (vehicleId: string, move: (position: Position) => void) => {
    const topic = `vehicles.${vehicleId}.updated`
    socket.emit('subscribe', {exchange: 'vehicles', topic})
    socket.on(topic, (message: string) => {
      const {lat, lon} = JSON.parse(message).value.stats.location.value
      move([lon, lat])
    })
  }
  map.once('load', () => {
    followWithCamera(map, move => listen(followedId, move))
    const move = drawVehicles(map)
    for (const vehicleId of otherIds) listen(vehicleId, position => move(vehicleId, position))
  })
}

function followWithCamera(map: BareMap, listen: (move: (position: Position) => void) => void) {
  let glide: {from: Position; to: Position; start: number} | null = null
  const placeAt = (time: number): Position | null => {
    if (!glide) return null
    const {from, to, start} = glide
    const part = Math.min(1, (time - start) / GLIDE)
    return [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part]
  }
  listen(to => {
    const start = performance.now()
    glide = {from: placeAt(start) ?? to, to, start}
  })
  requestAnimationFrame(function draw(time) {
    const center = placeAt(time)
    if (center) map.jumpTo({center})
    requestAnimationFrame(draw)
  })
}

function drawVehicles(map: BareMap) {
  const positions = new Map<string, Position>()
  const collect = () => ({
    type: 'FeatureCollection' as const,
    features: Array.from(positions.values(), coordinates => ({
      type: 'Feature' as const,
      properties: {},
      geometry: {type: 'Point' as const, coordinates},
    })),
  })
  const size = 45
  map.addImage('vehicle', {
    width: size,
    height: size,
    data: new Uint8Array(size * size * 4).fill(160),
  })
  map.addSource('vehicles', {type: 'geojson', data: collect()})
  map.addLayer({
    id: 'vehicles',
    type: 'symbol',
    source: 'vehicles',
    layout: {
      'icon-image': 'vehicle',
      'icon-allow-overlap': true,
      'icon-ignore-placement': true,
    },
  })
  setInterval(() => map.getSource<GeoJSONSource>('vehicles')?.setData(collect()), BATCH)
  return (vehicleId: string, position: Position) => positions.set(vehicleId, position)
}

Object.assign(window, {follow})
