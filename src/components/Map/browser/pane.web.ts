import {throttle} from 'es-toolkit'
import type {Map as BrowserMap} from 'maplibre-gl'

import type {Coordinate, MapPoint} from '../map.types'
import {toPosition} from './camera'

/** Beyond it, browsers place elements by more than a tenth of a point beside their place. */
const FARTHEST_OFFSET = 50_000
/** How far an element may reach from its place. */
const REACH = 400

/** Often enough for whoever goes through the markers by keyboard. */
const SIGHT_INTERVAL = 500

interface Item {
  /** Tells where the element stands. While it glides the place changes frame by frame, perhaps with the camera
   * behind it. */
  look(): {coordinate: Coordinate; isGliding: boolean}
  put(point: MapPoint): void
  /** Whether it is on the screen: the keyboard must not lead to what nobody sees. */
  tellSight(isInSight: boolean): void
}

/** An element that stands on the map. */
export interface Standing {
  /** The place has changed. */
  update(): void
  stop(): void
}

export interface Pane {
  element: HTMLElement
  /** Where a coordinate lies in the pane at the map's present scale. */
  pointFor(coordinate: Coordinate): MapPoint
  /** Calls `place` now and whenever points in the pane have changed. Answers with the way to stop. */
  keepPlaced(place: () => void): () => void
  /** Puts an element where it stands, from now on. */
  stand(item: Item): Standing
}

/** Holds all that stands on the map as elements. It moves as a whole: a camera in motion costs one change of
 * style, however many elements there are, and none while nothing is in sight but what the camera follows. */
export function createPane(map: BrowserMap): Pane {
  const element = document.createElement('div')
  element.style.cssText = 'position:absolute;top:0;left:0;width:0;height:0;will-change:transform'
  const places = new Set<() => void>()
  const resting = new Map<Item, MapPoint>()
  const gliding = new Set<Item>()
  let origin = map.getCenter()
  let zoom = map.getZoom()
  let bearing = map.getBearing()
  /** Of the pane, as it is drawn. */
  let offset: MapPoint = {x: 0, y: 0}
  let isRenderDue = false

  const between = (start: MapPoint, end: MapPoint) => ({x: end.x - start.x, y: end.y - start.y})
  const project = (coordinate: Coordinate) => map.project(toPosition(coordinate))
  const pointFor = (coordinate: Coordinate) => between(map.project(origin), project(coordinate))

  function put(item: Item) {
    const {coordinate, isGliding} = item.look()
    gliding.delete(item)
    resting.delete(item)
    if (isGliding) {
      gliding.add(item)
      item.put(between(offset, project(coordinate)))
    } else {
      const point = pointFor(coordinate)
      resting.set(item, point)
      item.put(point)
    }
  }

  const isInSight = (point: MapPoint, start: MapPoint, reach = REACH) => {
    // The size of the canvas is known without a layout of the page.
    const {height, width} = map.getCanvas()
    const ratio = map.getPixelRatio()
    const [x, y] = [start.x + point.x, start.y + point.y]
    return x > -reach && x < width / ratio + reach && y > -reach && y < height / ratio + reach
  }

  const tellSight = throttle(() => {
    for (const item of [...resting.keys(), ...gliding]) {
      item.tellSight(isInSight(project(item.look().coordinate), {x: 0, y: 0}, 0))
    }
  }, SIGHT_INTERVAL)
  map.on('remove', tellSight.cancel)

  /** The element has to follow the map as soon as anything on it comes into sight. */
  function move(points: Iterable<MapPoint> = resting.values()) {
    const next = map.project(origin)
    const isSeen =
      places.size > 0 ||
      [...points].some(point => isInSight(point, offset) || isInSight(point, next))
    if (isSeen) {
      offset = next
      element.style.transform = `translate(${offset.x}px, ${offset.y}px)`
    }
    for (const item of [...gliding]) put(item)
    tellSight()
  }

  const follow = () => {
    isRenderDue = false
    const {x, y} = map.project(origin)
    const isFar = Math.max(Math.abs(x), Math.abs(y)) > FARTHEST_OFFSET
    if (isFar || zoom !== map.getZoom() || bearing !== map.getBearing()) {
      zoom = map.getZoom()
      bearing = map.getBearing()
      origin = map.getCenter()
      for (const place of places) place()
      for (const item of [...resting.keys()]) put(item)
    }
    move()
  }
  map.on('move', () => {
    isRenderDue = true
  })
  // The camera has moved before, but only now does the canvas show it.
  map.on('render', follow)
  follow()

  return {
    element,
    pointFor,
    keepPlaced(place) {
      places.add(place)
      move()
      place()
      return () => places.delete(place)
    },
    stand(item) {
      const update = () => {
        put(item)
        const point = resting.get(item)
        // All others are where they were.
        if (point) move([point])
      }
      update()
      return {
        update() {
          // The camera may be about to follow: then the element stays where it is on the screen.
          if (!gliding.has(item)) return update()
          queueMicrotask(() => {
            if (!isRenderDue && gliding.has(item)) update()
          })
        },
        stop() {
          resting.delete(item)
          gliding.delete(item)
        },
      }
    },
  }
}
