import type {Map as BrowserMap} from 'maplibre-gl'

import type {MapHandle} from '../map.types'
import {
  enclose,
  NO_PADDING,
  narrowEdges,
  toCameraOptions,
  toCoordinate,
  toPhoneZoom,
  toPosition,
} from './camera'

/** In milliseconds, like the phones' maps. */
const MOVE_DURATION = 500

/** The operations of a map. They wait until the map is loaded. */
export function createMapHandle() {
  let map: BrowserMap | null = null
  let waiting: ((map: BrowserMap) => void)[] = []
  const tell = (act: (map: BrowserMap) => void) => {
    if (map) act(map)
    else waiting.push(act)
  }
  const ask = <Answer>(question: (map: BrowserMap) => Answer) =>
    new Promise<Answer>(resolve => tell(asked => resolve(question(asked))))

  const handle: MapHandle = {
    getCamera: () =>
      ask(asked => ({
        center: toCoordinate(asked.getCenter()),
        zoom: toPhoneZoom(asked.getZoom()),
        heading: asked.getBearing(),
        pitch: asked.getPitch(),
        altitude: 0,
      })),
    setCamera: camera => tell(told => told.jumpTo(toCameraOptions(camera))),
    animateCamera: (camera, {duration = MOVE_DURATION} = {}) =>
      tell(told => told.easeTo({...toCameraOptions(camera), duration})),
    fitToCoordinates(coordinates, {edgePadding = NO_PADDING, animated = true} = {}) {
      const bounds = enclose(coordinates)
      if (!bounds) return
      tell(told => {
        const {clientWidth: width, clientHeight: height} = told.getContainer()
        // After a change of size, this may be called before the map has noticed it.
        if (told.transform.width !== width || told.transform.height !== height) told.resize()
        const covered = {...NO_PADDING, ...told.getPadding()}
        const padding = narrowEdges(edgePadding, covered, {width, height})
        told.fitBounds(bounds, {
          padding,
          linear: true,
          duration: animated ? MOVE_DURATION : 0,
        })
      })
    },
    getMapBoundaries: () =>
      ask(asked => {
        const bounds = asked.getBounds()
        return {
          northEast: toCoordinate(bounds.getNorthEast()),
          southWest: toCoordinate(bounds.getSouthWest()),
        }
      }),
    pointForCoordinate: coordinate =>
      ask(asked => {
        const {x, y} = asked.project(toPosition(coordinate))
        return {x, y}
      }),
  }
  return {
    handle,
    attach(attached: BrowserMap) {
      map = attached
      for (const act of waiting) act(attached)
      waiting = []
    },
    detach() {
      map = null
    },
  }
}
