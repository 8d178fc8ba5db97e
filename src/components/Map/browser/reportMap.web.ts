import type {MapRegion, PlatformMapProps} from '../map.types'
import {toCoordinate, toPhoneZoom, toPosition, toRegion} from './camera'
import type {MapDriver} from './mapDriver'
import type {Surface} from './surface'

/** In milliseconds. A map that follows something ends a movement in every frame. */
const DRIVEN_REST = 250

/** Reports the map's events to the component that draws it. */
export function reportMap(
  {icons, map, presses, shapes}: Surface,
  driver: MapDriver,
  listeners: () => PlatformMapProps,
) {
  let isGesture = false
  let rest: ReturnType<typeof setTimeout> | undefined

  const region = (): MapRegion => {
    const bounds = map.getBounds()
    return toRegion(toCoordinate(map.getCenter()), [
      toPosition(toCoordinate(bounds.getSouthWest())),
      toPosition(toCoordinate(bounds.getNorthEast())),
    ])
  }

  map.on('movestart', ({originalEvent}) => {
    // A movement that the wheel starts has no original event.
    isGesture = Boolean(originalEvent) || map.scrollZoom.isActive()
  })
  map.on('move', () => listeners().onRegionChange?.(region(), {isGesture}))
  map.on('moveend', () => {
    const report = () => listeners().onRegionChangeComplete?.(region(), {isGesture: false})
    if (!driver.isDriving()) {
      listeners().onRegionChangeComplete?.(region(), {isGesture})
    } else {
      rest ??= setTimeout(() => {
        rest = undefined
        report()
      }, DRIVEN_REST)
    }
  })
  map.on('zoom', () => listeners().onZoomChange?.(toPhoneZoom(map.getZoom())))
  map.on('drag', () => listeners().onPanDrag?.())
  map.on('click', ({lngLat, originalEvent, point}) => {
    if (presses.deliver(originalEvent.target)) return
    presses.closeCallout()
    const icon = icons.at(point)
    if (icon !== undefined) return icons.press(icon)
    const coordinate = toCoordinate(lngLat)
    shapes.press(point, {coordinate})
    listeners().onPress?.({coordinate})
  })
  map.on('mousemove', ({point}) => {
    map.getCanvasContainer().style.cursor = icons.at(point) === undefined ? 'grab' : 'pointer'
  })
  map.once('load', () => listeners().onMapLoaded?.())
  map.once('remove', () => clearTimeout(rest))
}
