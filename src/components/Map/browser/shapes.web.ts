import type {Feature, LineString, Polygon} from 'geojson'
import type {
  Map as BrowserMap,
  ExpressionSpecification,
  GeoJSONSource,
  LayerSpecification,
} from 'maplibre-gl'

import type {Coordinate, MapPoint} from '../map.types'
import {toPosition} from './camera'

const SOURCE = 'shapes'
const AREAS = 'shape-areas'

export interface ShapeStyle {
  fillColor?: string
  strokeColor: string
  strokeWidth: number
  zIndex?: number
}

export type Shape = Feature<LineString | Polygon, ShapeStyle>

export const toLine = (coordinates: readonly Coordinate[], style: ShapeStyle): Shape => ({
  type: 'Feature',
  properties: style,
  geometry: {type: 'LineString', coordinates: coordinates.map(toPosition)},
})

export function toArea(coordinates: readonly Coordinate[], style: ShapeStyle): Shape {
  const outline = coordinates.map(toPosition)
  return {
    type: 'Feature',
    properties: style,
    geometry: {type: 'Polygon', coordinates: [[...outline, ...outline.slice(0, 1)]]},
  }
}

const METRES_PER_DEGREE = 111_320
const CORNERS = 72

/** The browser's map knows circles in points only. */
export function outlineOfCircle({latitude, longitude}: Coordinate, radius: number): Coordinate[] {
  const up = radius / METRES_PER_DEGREE
  const across = up / Math.cos((latitude * Math.PI) / 180)
  return Array.from({length: CORNERS}, (_, corner) => {
    const angle = (corner / CORNERS) * 2 * Math.PI
    return {
      latitude: latitude + up * Math.cos(angle),
      longitude: longitude + across * Math.sin(angle),
    }
  })
}

const property = (name: keyof ShapeStyle, otherwise: string | number): ExpressionSpecification => [
  'coalesce',
  ['get', name],
  otherwise,
]

const layers: LayerSpecification[] = [
  {
    id: AREAS,
    type: 'fill',
    source: SOURCE,
    filter: ['==', ['geometry-type'], 'Polygon'],
    layout: {'fill-sort-key': property('zIndex', 0)},
    paint: {'fill-color': property('fillColor', 'transparent'), 'fill-antialias': false},
  },
  {
    id: 'shape-lines',
    type: 'line',
    source: SOURCE,
    layout: {'line-cap': 'round', 'line-join': 'round', 'line-sort-key': property('zIndex', 0)},
    paint: {
      'line-color': property('strokeColor', 'transparent'),
      'line-width': property('strokeWidth', 1),
    },
  },
]

type PressListener = (event: {coordinate: Coordinate}) => void

export interface Shapes {
  set(id: string, shape: Shape): void
  listen(id: string, onPress: PressListener | undefined): void
  delete(id: string): void
  /** Does what a press on the topmost area at that point does. */
  press(point: MapPoint, event: {coordinate: Coordinate}): void
}

/** Draws every line and area of the map from one source: each source costs time in every frame. */
export function createShapes(map: BrowserMap, below: string): Shapes {
  const shapes = new Map<string, Shape>()
  const pressListeners = new Map<string, PressListener>()
  let isWaiting = false

  const draw = () => {
    isWaiting = false
    map.getSource<GeoJSONSource>(SOURCE)?.setData({
      type: 'FeatureCollection',
      features: [...shapes].map(([id, shape]) => ({
        ...shape,
        properties: {...shape.properties, id},
      })),
    })
  }
  // A trip comes as many lines in one turn.
  const drawSoon = () => {
    if (!isWaiting) queueMicrotask(draw)
    isWaiting = true
  }

  map.addSource(SOURCE, {type: 'geojson', data: {type: 'FeatureCollection', features: []}})
  for (const layer of layers) map.addLayer(layer, below)

  return {
    set(id, shape) {
      shapes.set(id, shape)
      drawSoon()
    },
    listen(id, onPress) {
      if (onPress) pressListeners.set(id, onPress)
      else pressListeners.delete(id)
    },
    delete(id) {
      shapes.delete(id)
      pressListeners.delete(id)
      drawSoon()
    },
    press({x, y}, event) {
      if (pressListeners.size === 0) return
      const areas = map.queryRenderedFeatures([x, y], {layers: [AREAS]})
      const pressed = areas.find(({properties}) => pressListeners.has(properties.id))
      if (pressed) pressListeners.get(pressed.properties.id)?.(event)
    },
  }
}
