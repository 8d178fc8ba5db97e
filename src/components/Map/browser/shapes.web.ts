import type {Feature, FeatureCollection, LineString, MultiLineString, Polygon} from 'geojson'
import type {
  Map as BrowserMap,
  ExpressionSpecification,
  GeoJSONSource,
  LayerSpecification,
} from 'maplibre-gl'

import type {Coordinate, MapPoint} from '../map.types'
import {toPosition} from './camera'

/** The group of all shapes without a `ShapeGroup`. */
export const COMMON_GROUP = 'shapes'
const areasOf = (group: string) => `${group}-areas`
const linesOf = (group: string) => `${group}-lines`

interface ShapeStyle {
  fillColor?: string
  strokeColor: string
  strokeWidth: number
  zIndex?: number
}

export type Shape = Feature<LineString | MultiLineString | Polygon, ShapeStyle>

export const toLine = (coordinates: readonly Coordinate[], style: ShapeStyle): Shape => ({
  type: 'Feature',
  properties: style,
  geometry: {type: 'LineString', coordinates: coordinates.map(toPosition)},
})

export const toLines = (paths: readonly (readonly Coordinate[])[], style: ShapeStyle): Shape => ({
  type: 'Feature',
  properties: style,
  geometry: {type: 'MultiLineString', coordinates: paths.map(path => path.map(toPosition))},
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

/** The browser's map only knows circles with a radius in points, not in metres. */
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

const createAreas = (group: string): LayerSpecification => ({
  id: areasOf(group),
  type: 'fill',
  source: group,
  filter: ['==', ['geometry-type'], 'Polygon'],
  layout: {'fill-sort-key': property('zIndex', 0)},
  paint: {'fill-color': property('fillColor', 'transparent'), 'fill-antialias': false},
})

const createLines = (group: string): LayerSpecification => ({
  id: linesOf(group),
  type: 'line',
  source: group,
  layout: {'line-cap': 'round', 'line-join': 'round', 'line-sort-key': property('zIndex', 0)},
  paint: {
    'line-color': property('strokeColor', 'transparent'),
    'line-width': property('strokeWidth', 1),
  },
})

type PressListener = (event: {coordinate: Coordinate}) => void

export interface Shapes {
  set(group: string, id: string, shape: Shape): void
  listen(id: string, onPress: PressListener | undefined): void
  delete(group: string, id: string): void
  /** Presses the topmost area at that point. */
  press(point: MapPoint, event: {coordinate: Coordinate}): void
}

/** Draws the lines and areas of the map. Each group has one source, because each source costs time in every
 * frame, and each change sends all shapes of its source again. */
export function createShapes(map: BrowserMap, below: string): Shapes {
  const groups = new Map<string, Map<string, Shape>>()
  /** The groups that contain shapes. */
  const drawn = new Set<string>()
  const pressListeners = new Map<string, PressListener>()
  const changed = new Set<string>()
  let isRemoved = false
  map.once('remove', () => {
    isRemoved = true
  })

  function add(group: string, data: FeatureCollection) {
    map.addSource(group, {type: 'geojson', data})
    // Lines lie above all areas, in whatever order they were added.
    const [lowest] = drawn
    map.addLayer(createAreas(group), lowest === undefined ? below : linesOf(lowest))
    map.addLayer(createLines(group), below)
    drawn.add(group)
  }

  function remove(group: string) {
    for (const layer of [areasOf(group), linesOf(group)]) map.removeLayer(layer)
    map.removeSource(group)
    drawn.delete(group)
  }

  const draw = () => {
    if (isRemoved) return
    for (const group of changed) {
      const shapes = [...(groups.get(group) ?? [])]
      const data: FeatureCollection = {
        type: 'FeatureCollection',
        features: shapes.map(([id, shape]) => ({
          ...shape,
          properties: {...shape.properties, id},
        })),
      }
      const isDrawn = drawn.has(group)
      if (shapes.length === 0) {
        if (isDrawn) remove(group)
      } else if (isDrawn) map.getSource<GeoJSONSource>(group)?.setData(data)
      else add(group, data)
    }
    changed.clear()
  }
  // Many shapes may change at once, and are drawn together.
  const drawSoon = (group: string) => {
    if (changed.size === 0) queueMicrotask(draw)
    changed.add(group)
  }

  return {
    set(group, id, shape) {
      const shapes = groups.get(group) ?? new Map<string, Shape>()
      groups.set(group, shapes.set(id, shape))
      drawSoon(group)
    },
    listen(id, onPress) {
      if (onPress) pressListeners.set(id, onPress)
      else pressListeners.delete(id)
    },
    delete(group, id) {
      groups.get(group)?.delete(id)
      pressListeners.delete(id)
      drawSoon(group)
    },
    press({x, y}, event) {
      if (pressListeners.size === 0) return
      const layers = [...drawn].map(areasOf)
      const areas = map.queryRenderedFeatures([x, y], {layers})
      const pressed = areas.find(({properties}) => pressListeners.has(properties.id))
      if (pressed) pressListeners.get(pressed.properties.id)?.(event)
    },
  }
}
