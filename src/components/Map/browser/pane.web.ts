import type {Map as BrowserMap} from 'maplibre-gl'

import type {Coordinate, MapPoint} from '../map.types'
import {toPosition} from './camera'

/** Beyond it, browsers place elements by more than a tenth of a point beside their place. */
const FARTHEST_OFFSET = 50_000

export interface Pane {
  element: HTMLElement
  /** Where a coordinate lies in the pane at the map's present scale. */
  pointFor(coordinate: Coordinate): MapPoint
  /** Calls `place` now and whenever points in the pane have changed. Answers with the way to stop. */
  keepPlaced(place: () => void): () => void
}

/** Holds all that stands on the map as elements. It moves as a whole: a camera in motion costs one change
 * of style, however many elements there are. */
export function createPane(map: BrowserMap): Pane {
  const element = document.createElement('div')
  element.style.cssText = 'position:absolute;top:0;left:0;width:0;height:0;will-change:transform'
  const places = new Set<() => void>()
  let origin = map.getCenter()
  let zoom = map.getZoom()
  let bearing = map.getBearing()

  const follow = () => {
    let offset = map.project(origin)
    const isFar = Math.max(Math.abs(offset.x), Math.abs(offset.y)) > FARTHEST_OFFSET
    if (isFar || zoom !== map.getZoom() || bearing !== map.getBearing()) {
      zoom = map.getZoom()
      bearing = map.getBearing()
      origin = map.getCenter()
      offset = map.project(origin)
      for (const place of places) place()
    }
    element.style.transform = `translate(${offset.x}px, ${offset.y}px)`
  }
  // The camera has moved before, but only now does the canvas show it.
  map.on('render', follow)
  follow()

  return {
    element,
    pointFor(coordinate) {
      const start = map.project(origin)
      const point = map.project(toPosition(coordinate))
      return {x: point.x - start.x, y: point.y - start.y}
    },
    keepPlaced(place) {
      places.add(place)
      place()
      return () => places.delete(place)
    },
  }
}
