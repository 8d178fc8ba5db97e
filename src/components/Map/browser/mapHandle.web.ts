/*
 * Turns camera moves and questions about the view into calls on a MapLibre map that may not exist
 * yet. Until `attach` supplies one, the calls wait in a queue, which then runs in the order they
 * were made; later calls run at once. Questions answer through promises, moves report nothing
 * back. After `detach`, calls queue again for the next map.
 */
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
  const whenLoaded = (act: (map: BrowserMap) => void) => {
    if (map) act(map)
    else waiting.push(act)
  }
  // The promise stays pending until a map is attached, and `detach` does not reject it.
  const ask = <Answer>(question: (map: BrowserMap) => Answer) =>
    new Promise<Answer>(resolve => whenLoaded(loaded => resolve(question(loaded))))

  const handle: MapHandle = {
    getCamera: () =>
      ask(loaded => ({
        center: toCoordinate(loaded.getCenter()),
        zoom: toPhoneZoom(loaded.getZoom()),
        heading: loaded.getBearing(),
        pitch: loaded.getPitch(),
        altitude: 0,
      })),
    setCamera: camera => whenLoaded(loaded => loaded.jumpTo(toCameraOptions(camera))),
    animateCamera: (camera, {duration = MOVE_DURATION} = {}) =>
      whenLoaded(loaded => loaded.easeTo({...toCameraOptions(camera), duration})),
    fitToCoordinates(coordinates, {edgePadding = NO_PADDING, animated = true} = {}) {
      const bounds = enclose(coordinates)
      // Without coordinates there is nothing to enclose, so the camera stays where it is.
      if (!bounds) return
      whenLoaded(loaded => {
        const {clientWidth: width, clientHeight: height} = loaded.getContainer()
        // After a change of size, this may be called before the map has noticed it.
        if (loaded.transform.width !== width || loaded.transform.height !== height) loaded.resize()
        // Padding already set on the map counts as covered, so the wanted edges shrink only to
        // suit the room that is left.
        const covered = {...NO_PADDING, ...loaded.getPadding()}
        const padding = narrowEdges(edgePadding, covered, {width, height})
        loaded.fitBounds(bounds, {
          padding,
          linear: true,
          duration: animated ? MOVE_DURATION : 0,
        })
      })
    },
    getMapBoundaries: () =>
      ask(loaded => {
        const bounds = loaded.getBounds()
        return {
          northEast: toCoordinate(bounds.getNorthEast()),
          southWest: toCoordinate(bounds.getSouthWest()),
        }
      }),
    pointForCoordinate: coordinate =>
      ask(loaded => {
        const {x, y} = loaded.project(toPosition(coordinate))
        return {x, y}
      }),
  }
  return {
    handle,
    attach(attached: BrowserMap) {
      // Set before the queue runs, so that a call made by a waiting action acts directly instead
      // of joining the list being emptied.
      map = attached
      for (const act of waiting) act(attached)
      waiting = []
    },
    detach() {
      map = null
    },
  }
}
