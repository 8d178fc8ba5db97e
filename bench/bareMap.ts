import {Map as BareMap, type GeoJSONSource} from 'maplibre-gl'
import {io} from 'socket.io-client'

import {baseMapColors} from '@/components/Map/browser/baseMapColors'
import {baseMapLayers, baseMapStyle} from '@/components/Map/browser/baseMapStyle'
import {drawings} from '@/icons/drawings'
import {buildConfig} from '@/platform/buildConfig/buildConfig'
import type {Trip} from '@/state/trips/trip'
import type {Coordinate} from '@/state/vehicles/vehicle'

type Position = [longitude: number, latitude: number]

const GLIDE = 5650
/** In milliseconds. Positions that arrive within this time are drawn together, as in the application. */
const BATCH = 500

const openMap = (zoom: number, center?: Position) =>
  new BareMap({
    container: document.body,
    style: baseMapStyle(
      buildConfig.BASE_MAP_URL,
      baseMapLayers(baseMapColors('standard', []), 'standard', false),
    ),
    zoom,
    center,
    attributionControl: false,
    maxPitch: 0,
  })

/** Draws the same map and movement as the application, and nothing else. The first vehicle glides in the middle
 * of the map. */
function follow([followedId = '', ...otherIds]: string[]) {
  const map = openMap(15)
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

const TOWN: Position = [-87.655, 41.88]
let town: BareMap

/** The town as the application shows it above a sheet that is half open. */
function showTown() {
  town = openMap(10.8, TOWN)
  town.setPadding({top: 0, right: 0, bottom: innerHeight / 2, left: 0})
}

/** Draws the lines of a trip, and what happened on the way. */
async function drawTrip({url, token}: {url: string; token: string}) {
  const answer = await fetch(url, {headers: {authorization: token}})
  const {summary}: Trip = await answer.json()
  town.addSource('trip', {
    type: 'geojson',
    data: {
      type: 'FeatureCollection',
      features: (summary?.bands ?? []).map(({color, paths}) => ({
        type: 'Feature',
        properties: {color},
        geometry: {
          type: 'MultiLineString',
          coordinates: paths.map(path =>
            path.map(({latitude, longitude}) => [longitude, latitude]),
          ),
        },
      })),
    },
  })
  town.addLayer({
    id: 'trip',
    type: 'line',
    source: 'trip',
    layout: {'line-cap': 'round', 'line-join': 'round'},
    paint: {'line-color': ['get', 'color'], 'line-width': 4},
  })
  const {hardAccelerationEvents = [], hardBrakingEvents = [], idleEvents = []} = summary ?? {}
  const events = [...idleEvents, ...hardAccelerationEvents, ...hardBrakingEvents]
  drawMarkers(events.flatMap(({coordinate}) => coordinate ?? []))
}

function drawMarkers(places: readonly Coordinate[]) {
  const markers = places.map(({latitude, longitude}) => {
    const element = document.createElement('div')
    element.style.cssText = 'position:absolute;top:-20px;left:-20px;will-change:transform'
    element.innerHTML = EVENT
    town.getCanvasContainer().append(element)
    const position: Position = [longitude, latitude]
    return {element, position}
  })
  const place = () => {
    for (const {element, position} of markers) {
      const {x, y} = town.project(position)
      element.style.transform = `translate(${x}px, ${y}px)`
    }
  }
  place()
  town.on('move', place)
}

const EVENT = `<div style="width:40px;height:40px;border-radius:20px;background:#1f4fae">
  <svg viewBox="0 0 40 40" fill="none" stroke="#fff" stroke-width="2"><path d="${drawings.hardBraking.lines}"/></svg>
</div>`

Object.assign(window, {follow, showTown, drawTrip})
