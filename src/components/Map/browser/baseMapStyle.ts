import type {ExpressionSpecification, LayerSpecification, StyleSpecification} from 'maplibre-gl'

import {fonts} from '@/themes/fontFamilies'

import type {MapType} from '../map.types'
import type {BaseMapColors} from './baseMapColors'

export const BASE_MAP = 'base-map'

/** Everything that the application draws on the map lies below this layer, so that names stay readable. */
export const LOWEST_NAMES = 'road-names'

type Widths = [
  motorway: number,
  trunk: number,
  primary: number,
  secondary: number,
  tertiary: number,
  minor: number,
  other: number,
]

/** In points, by the browser's zoom. */
const roadWidths: [zoom: number, widths: Widths][] = [
  [4, [0.7, 0.4, 0, 0, 0, 0, 0]],
  [9, [1.8, 1.4, 0.9, 0.4, 0, 0, 0]],
  [13, [5, 4.4, 3.4, 2.6, 1.8, 1.2, 0.5]],
  [18, [34, 32, 28, 24, 20, 16, 8]],
]

/** The width of a road with an edge on both sides. */
function roadWidth(edge: number): ExpressionSpecification {
  const wide = (width: number) => (width > 0 ? width + 2 * edge : 0)
  const byClass = ([motorway, trunk, primary, secondary, tertiary, minor, other]: Widths) =>
    [
      'match',
      ['get', 'class'],
      'motorway',
      wide(motorway),
      'trunk',
      wide(trunk),
      'primary',
      wide(primary),
      'secondary',
      wide(secondary),
      'tertiary',
      wide(tertiary),
      'minor',
      wide(minor),
      wide(other),
    ] satisfies ExpressionSpecification
  return [
    'interpolate',
    ['exponential', 1.5],
    ['zoom'],
    ...roadWidths.flatMap(([zoom, widths]) => [zoom, byClass(widths)]),
  ]
}

const isHighway: ExpressionSpecification = [
  'in',
  ['get', 'class'],
  ['literal', ['motorway', 'trunk']],
]
/** Highways are drawn over the streets that they cross. */
const roadOrder: ExpressionSpecification = ['case', isHighway, 1, 0]

const names = {
  'text-field': ['coalesce', ['get', 'name:en'], ['get', 'name']],
  'text-font': [fonts.helveticaNowRegular],
  'text-max-width': 7,
} satisfies Extract<LayerSpecification, {type: 'symbol'}>['layout']

/** The layers of the base map, for tiles in the common scheme of open street maps. There are few of them,
 * because each layer costs time in every frame. */
export function baseMapLayers(
  colors: BaseMapColors,
  mapType: MapType,
  showsTraffic: boolean,
): LayerSpecification[] {
  const halo = {'text-halo-color': colors.halo, 'text-halo-width': 1.5}
  // The satellite map has no names, the hybrid one has.
  const visibility = mapType === 'satellite' ? 'none' : 'visible'
  return [
    {id: 'land', type: 'background', paint: {'background-color': colors.land}},
    {
      id: 'green',
      type: 'fill',
      source: BASE_MAP,
      'source-layer': 'landcover',
      filter: ['in', ['get', 'class'], ['literal', ['grass', 'wood']]],
      paint: {'fill-color': colors.green, 'fill-antialias': false},
    },
    {
      id: 'water',
      type: 'fill',
      source: BASE_MAP,
      'source-layer': 'water',
      paint: {'fill-color': colors.water},
    },
    {
      id: 'borders',
      type: 'line',
      source: BASE_MAP,
      'source-layer': 'boundary',
      filter: ['<=', ['get', 'admin_level'], 4],
      paint: {'line-color': colors.border, 'line-width': 1, 'line-dasharray': [4, 2]},
    },
    {
      id: 'buildings',
      type: 'fill',
      source: BASE_MAP,
      'source-layer': 'building',
      minzoom: 14,
      paint: {
        'fill-color': colors.building,
        'fill-opacity': ['interpolate', ['linear'], ['zoom'], 14, 0, 15, 1],
      },
    },
    {
      id: 'road-edges',
      type: 'line',
      source: BASE_MAP,
      'source-layer': 'transportation',
      minzoom: 11,
      layout: {'line-cap': 'round', 'line-join': 'round'},
      paint: {
        'line-color': ['case', isHighway, colors.highwayEdge, colors.roadEdge],
        'line-width': roadWidth(0.75),
      },
    },
    {
      id: 'roads',
      type: 'line',
      source: BASE_MAP,
      'source-layer': 'transportation',
      layout: {'line-cap': 'round', 'line-join': 'round', 'line-sort-key': roadOrder},
      paint: {
        'line-color': ['case', isHighway, colors.highway, colors.road],
        'line-width': roadWidth(0),
      },
    },
    {
      id: 'traffic',
      type: 'line',
      source: BASE_MAP,
      'source-layer': 'traffic',
      layout: {
        visibility: showsTraffic ? 'visible' : 'none',
        'line-cap': 'round',
        'line-join': 'round',
      },
      paint: {
        'line-color': [
          'match',
          ['get', 'congestion'],
          'low',
          '#3fae6a',
          'moderate',
          '#f0a63a',
          'heavy',
          '#e0533d',
          'severe',
          '#96281b',
          'transparent',
        ],
        'line-width': ['interpolate', ['exponential', 1.5], ['zoom'], 9, 1, 13, 2.2, 18, 8],
      },
    },
    {
      id: LOWEST_NAMES,
      type: 'symbol',
      source: BASE_MAP,
      'source-layer': 'transportation_name',
      minzoom: 12,
      layout: {
        ...names,
        visibility,
        'symbol-placement': 'line',
        'symbol-spacing': 320,
        'text-size': ['interpolate', ['linear'], ['zoom'], 12, 10, 17, 13],
      },
      paint: {...halo, 'text-color': ['case', isHighway, colors.highwayName, colors.roadName]},
    },
    {
      id: 'river-names',
      type: 'symbol',
      source: BASE_MAP,
      'source-layer': 'waterway',
      minzoom: 12,
      layout: {
        ...names,
        visibility,
        'symbol-placement': 'line',
        'symbol-spacing': 500,
        'text-size': 12,
        'text-letter-spacing': 0.15,
      },
      paint: {'text-color': colors.waterName},
    },
    {
      id: 'lake-names',
      type: 'symbol',
      source: BASE_MAP,
      'source-layer': 'water_name',
      layout: {...names, visibility, 'text-size': 12, 'text-letter-spacing': 0.1},
      paint: {'text-color': colors.waterName},
    },
    {
      id: 'park-names',
      type: 'symbol',
      source: BASE_MAP,
      'source-layer': 'poi',
      minzoom: 13,
      filter: ['==', ['get', 'class'], 'park'],
      layout: {...names, visibility, 'text-size': 11.5},
      paint: {...halo, 'text-color': colors.greenName},
    },
    {
      id: 'place-names',
      type: 'symbol',
      source: BASE_MAP,
      'source-layer': 'place',
      maxzoom: 13,
      layout: {
        ...names,
        visibility,
        'text-font': [fonts.helveticaNowBold],
        'text-size': 13,
      },
      paint: {...halo, 'text-color': colors.placeName},
    },
  ]
}

export const baseMapStyle = (url: string, layers: LayerSpecification[]): StyleSpecification => ({
  version: 8,
  sources: {[BASE_MAP]: {type: 'vector', url}},
  layers,
})
