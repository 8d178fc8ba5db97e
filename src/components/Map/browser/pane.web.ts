import {throttle} from 'es-toolkit'
import type {Map as BrowserMap} from 'maplibre-gl'

import type {Coordinate, MapPoint} from '../map.types'
import {toPosition} from './camera'

/** In points. Farther away, browsers place elements with an error of more than a tenth of a point. */
const FARTHEST_OFFSET = 50_000
/** How far an element may extend from its position, in points. */
const REACH = 400

/** In milliseconds, often enough for a user who goes through the markers by keyboard. */
const SIGHT_INTERVAL = 500

interface Item {
  /** Returns the element's coordinate. While it glides, the coordinate changes in every frame. */
  look(): {coordinate: Coordinate; isGliding: boolean}
  put(point: MapPoint): void
  /** Receives whether the element is on the screen, so that the keyboard skips it if not. */
  updateSight(isInSight: boolean): void
}

/** An element at a coordinate of the map. */
export interface PlacedElement {
  /** To be called when the coordinate has changed. */
  update(): void
  stop(): void
}

export interface Pane {
  element: HTMLElement
  /** The position of a coordinate in the pane at the map's current scale. */
  pointFor(coordinate: Coordinate): MapPoint
  /** Calls `place` now and whenever positions in the pane have changed. Returns the function that stops this. */
  keepPlaced(place: () => void): () => void
  /** Keeps an element at its coordinate from now on. */
  keepAtCoordinate(item: Item): PlacedElement
}

/** Holds all elements on the map, and moves as a whole: a camera movement changes one style, however many
 * elements there are, and none if only elements that the camera follows are in sight. */
export function createPane(map: BrowserMap): Pane {
  const element = document.createElement('div')
  element.style.cssText = 'position:absolute;top:0;left:0;width:0;height:0;will-change:transform'
  const places = new Set<() => void>()
  const resting = new Map<Item, MapPoint>()
  const gliding = new Set<Item>()
  let origin = map.getCenter()
  let zoom = map.getZoom()
  let bearing = map.getBearing()
  /** The current offset of the pane. */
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
    // Reading the size from the canvas needs no layout of the page.
    const {height, width} = map.getCanvas()
    const ratio = map.getPixelRatio()
    const [x, y] = [start.x + point.x, start.y + point.y]
    return x > -reach && x < width / ratio + reach && y > -reach && y < height / ratio + reach
  }

  const updateSight = throttle(() => {
    for (const item of [...resting.keys(), ...gliding]) {
      item.updateSight(isInSight(project(item.look().coordinate), {x: 0, y: 0}, 0))
    }
  }, SIGHT_INTERVAL)
  map.on('remove', updateSight.cancel)

  /** The pane has to follow the map as soon as one of its elements comes into sight. */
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
    updateSight()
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
  // The camera moved earlier, but the canvas shows it only now.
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
    keepAtCoordinate(item) {
      const update = () => {
        put(item)
        const point = resting.get(item)
        // All other elements have not moved.
        if (point) move([point])
      }
      update()
      return {
        update() {
          // If the camera is about to follow the element, the element keeps its place on the screen.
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
