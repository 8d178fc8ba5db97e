import type {Map as BrowserMap, CustomLayerInterface} from 'maplibre-gl'

import type {IconMarkersProps, MapPoint} from '../map.types'
import {toCoordinate} from './camera'
import {createIconDrawing, type DrawnIcon} from './iconDrawing'
import {type MercatorPoint, moveOrigin, toMercator} from './mercator'

const LAYER = 'icons'
const NOTHING: IconMarkersProps = {markers: [], size: 0}

/** A circle on the map. */
interface Area {
  middle: MercatorPoint
  radius: number
}

/** How far around the view icons are laid out. For icons beyond that, not even the pictures are loaded. */
const MARGIN = 2
/** If the layout is much larger than the view, the graphics unit's numbers are not precise enough. */
const LARGEST_LAYOUT = 8

const covers = ({middle, radius}: Area, view: Area) =>
  Math.hypot(middle.x - view.middle.x, middle.y - view.middle.y) + view.radius <= radius &&
  radius < view.radius * LARGEST_LAYOUT

export interface Icons {
  show(props: IconMarkersProps): void
  clear(): void
  /** The id of the topmost icon at a point of the map. */
  at(point: MapPoint): string | undefined
  press(id: string): void
}

/** Draws any number of icons at once, and moves them without a calculation for each. */
export function createIcons(map: BrowserMap): Icons {
  const created = performance.now()
  const clock = () => performance.now() - created
  let props = NOTHING
  let icons = new Map<string, DrawnIcon>()
  let isChanged = false
  let glidesUntil = 0

  const placeAt = (now: number, {end, start, startTime}: DrawnIcon): MercatorPoint => {
    const {coordinateAnimationDuration: duration = 0} = props
    const part = duration > 0 ? Math.min(1, (now - startTime) / duration) : 1
    return {x: start.x + (end.x - start.x) * part, y: start.y + (end.y - start.y) * part}
  }

  /** Read from the canvas, because the size of an element would make the browser lay out the page. */
  const view = ({drawingBufferHeight, drawingBufferWidth}: WebGL2RenderingContext): Area => ({
    middle: toMercator(toCoordinate(map.getCenter())),
    // Beside a sheet, the map's centre may lie in a corner of the view.
    radius: Math.hypot(drawingBufferWidth, drawingBufferHeight) / map.getPixelRatio() / worldSize(),
  })
  const worldSize = () => 512 * 2 ** map.getZoom()

  function createLayer(): CustomLayerInterface {
    let drawing: ReturnType<typeof createIconDrawing> | undefined
    let layout: Area = {middle: {x: 0, y: 0}, radius: 0}
    return {
      id: LAYER,
      type: 'custom',
      render(gl, {defaultProjectionData}) {
        if (!(gl instanceof WebGL2RenderingContext)) return
        drawing ??= createIconDrawing(gl, () => map.triggerRepaint())
        const now = clock()
        const seen = view(gl)
        if (isChanged || !covers(layout, seen)) {
          layout = {middle: seen.middle, radius: seen.radius * MARGIN}
          const isNear = ({end}: DrawnIcon) =>
            Math.hypot(end.x - layout.middle.x, end.y - layout.middle.y) <= layout.radius
          drawing.place([...icons.values()].filter(isNear), layout.middle, {
            size: props.size * map.getPixelRatio(),
            borderWidth: (props.borderWidth ?? 0) * map.getPixelRatio(),
            borderColor: props.borderColor,
          })
        }
        isChanged = false

        const size = 2 * props.size * map.getPixelRatio()
        drawing.draw({
          matrix: moveOrigin(defaultProjectionData.mainMatrix, layout.middle),
          size: [size / gl.drawingBufferWidth, size / gl.drawingBufferHeight],
          now,
          duration: props.coordinateAnimationDuration ?? 0,
        })
        if (now < glidesUntil) map.triggerRepaint()
      },
    }
  }
  const addLayer = () => {
    if (!map.getLayer(LAYER)) map.addLayer(createLayer())
  }
  addLayer()
  // A browser may take away the canvas's memory from a page in the background. The map restores only its own
  // layers.
  map.on('style.load', addLayer)

  function show(next: IconMarkersProps) {
    const now = clock()
    const before = icons
    icons = new Map()
    for (const {coordinate, id, uri} of next.markers) {
      const end = toMercator(coordinate)
      const known = before.get(id)
      const isAtRest = known?.end.x === end.x && known.end.y === end.y
      if (known && isAtRest) icons.set(id, {...known, uri})
      else icons.set(id, {uri, end, start: known ? placeAt(now, known) : end, startTime: now})
    }
    props = next
    isChanged = true
    glidesUntil = now + (next.coordinateAnimationDuration ?? 0)
    map.triggerRepaint()
  }

  return {
    show,
    clear: () => show(NOTHING),
    at({x, y}) {
      const place = toMercator(toCoordinate(map.unproject([x, y])))
      const reach = props.size / 2 / worldSize()
      const now = clock()
      const isHit = ([, icon]: [string, DrawnIcon]) => {
        const middle = placeAt(now, icon)
        return Math.hypot(middle.x - place.x, middle.y - place.y) <= reach
      }
      return [...icons].findLast(isHit)?.[0]
    },
    press: id => props.onPress?.(id),
  }
}
