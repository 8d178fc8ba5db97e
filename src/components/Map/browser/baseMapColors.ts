import type {MapStyleRule} from '@/themes/mapStyles'

import type {MapType} from '../map.types'

export interface BaseMapColors {
  land: string
  green: string
  water: string
  building: string
  border: string
  road: string
  roadEdge: string
  highway: string
  highwayEdge: string
  roadName: string
  highwayName: string
  greenName: string
  waterName: string
  placeName: string
  /** The outline of letters, which keeps them readable on any background. */
  halo: string
}

/** The colours for a theme without rules. */
const plain: BaseMapColors = {
  land: '#f4f2ec',
  green: '#d3e8cb',
  water: '#a8d3ea',
  building: '#e9e5dc',
  border: '#c9c2d4',
  road: '#ffffff',
  roadEdge: '#ddd8cd',
  highway: '#fbdc9a',
  highwayEdge: '#e9bd6c',
  roadName: '#6d6a66',
  highwayName: '#7d6434',
  greenName: '#4f7f4c',
  waterName: '#4a87a8',
  placeName: '#45464d',
  halo: '#ffffff',
}

/** The colours for satellite pictures. */
const aerial: BaseMapColors = {
  land: '#59634a',
  green: '#3f5636',
  water: '#26465a',
  building: '#8b877c',
  border: '#c6c2b4',
  road: '#8f8d86',
  roadEdge: '#4c5441',
  highway: '#a8a498',
  highwayEdge: '#4c5441',
  roadName: '#ffffff',
  highwayName: '#ffffff',
  greenName: '#dcebd2',
  waterName: '#cfe4f0',
  placeName: '#ffffff',
  halo: '#1e241a',
}

/** A rule for roads also applies to highways, and one for the geometry also to its stroke. */
const covers = (rule: string | undefined, wanted: string) =>
  rule === undefined || rule === 'all' || wanted === rule || wanted.startsWith(`${rule}.`)

/** The colour between two others, each as #rrggbb. */
const halfway = (from: string, to: string) =>
  [1, 3, 5].reduce((color, start) => {
    const [one, other] = [from, to].map(hex => Number.parseInt(hex.slice(start, start + 2), 16))
    return (
      color +
      Math.round((one! + other!) / 2)
        .toString(16)
        .padStart(2, '0')
    )
  }, '#')

/** Derives the colours of the browser's map from the style rules of the phones' map. */
function colorsOf(rules: readonly MapStyleRule[]): BaseMapColors {
  const color = (featureType: string, elementType: string) =>
    rules.findLast(
      rule => covers(rule.featureType, featureType) && covers(rule.elementType, elementType),
    )?.stylers[0]?.color
  const land = color('landscape', 'geometry.fill')
  const road = color('road', 'geometry.fill') ?? plain.road

  return {
    land: land ?? plain.land,
    // The rules give buildings the colour of the land, which would make them invisible.
    building: land ? halfway(land, road) : plain.building,
    green: color('poi.park', 'geometry.fill') ?? plain.green,
    water: color('water', 'geometry.fill') ?? plain.water,
    border: color('administrative.province', 'geometry.stroke') ?? plain.border,
    road,
    roadEdge: color('road', 'geometry.stroke') ?? plain.roadEdge,
    highway: color('road.highway', 'geometry.fill') ?? plain.highway,
    highwayEdge: color('road.highway', 'geometry.stroke') ?? plain.highwayEdge,
    roadName: color('road', 'labels.text.fill') ?? plain.roadName,
    highwayName: color('road.highway', 'labels.text.fill') ?? plain.highwayName,
    greenName: color('poi.park', 'labels.text.fill') ?? plain.greenName,
    waterName: color('water', 'labels.text.fill') ?? plain.waterName,
    placeName: color('administrative.locality', 'labels.text.fill') ?? plain.placeName,
    halo: color('road', 'labels.text.stroke') ?? plain.halo,
  }
}

export const baseMapColors = (mapType: MapType, rules: readonly MapStyleRule[]) =>
  mapType === 'standard' ? colorsOf(rules) : aerial
