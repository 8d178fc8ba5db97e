import type {Map as BrowserMap} from 'maplibre-gl'

import type {AnimatedMapProps, EdgePadding, MapCamera} from '../map.types'
import {isSamePadding, NO_PADDING, toBrowserZoom, toCameraOptions} from './camera'

/** In milliseconds. The wheel's events come in bursts, and the map starts to zoom only after some of them. */
const WHEEL_REST = 300

export interface MapDriver {
  /** Without a camera, the map stays where it is and the user can move it. */
  drive(wanted: AnimatedMapProps): void
  /** Whether the map is moving because of `drive`. */
  isDriving(): boolean
  stop(): void
}

/** Applies animated props to the map. */
export function createMapDriver(map: BrowserMap): MapDriver {
  let wanted: AnimatedMapProps = {}
  let padding: EdgePadding = NO_PADDING
  let camera: MapCamera | undefined
  let isDriving = false
  const fingers = new Set<number>()
  let wheelRest: ReturnType<typeof setTimeout> | undefined
  /** True while a movement that a key or a double click has started goes on. */
  let isSentByUser = false

  function apply() {
    // Setting the camera ends the user's gesture. Without this check he could never move a map that follows a
    // vehicle in every frame.
    if (fingers.size > 0 || wheelRest !== undefined || isSentByUser) return
    isDriving = true
    const {mapPadding = NO_PADDING, maxZoomLevel} = wanted
    if (maxZoomLevel !== undefined && map.getMaxZoom() !== toBrowserZoom(maxZoomLevel))
      map.setMaxZoom(toBrowserZoom(maxZoomLevel))
    const hasNewPadding = !isSamePadding(mapPadding, padding)
    const hasNewCamera = wanted.camera !== undefined && wanted.camera !== camera
    if (hasNewPadding && !hasNewCamera && map.isEasing()) {
      // The camera is moving to what the user has pressed, and a jump would stop it.
      map.transform.setPadding({...mapPadding})
      map.triggerRepaint()
    } else if (hasNewPadding || hasNewCamera) {
      map.jumpTo({padding: {...mapPadding}, ...(hasNewCamera && toCameraOptions(wanted.camera!))})
    }
    padding = mapPadding
    camera = wanted.camera
    isDriving = false
  }

  const press = ({button, pointerId}: PointerEvent) => {
    // Another button may open a menu, which can swallow the release.
    if (button === 0) fingers.add(pointerId)
  }
  const release = ({pointerId}: PointerEvent) => {
    if (fingers.delete(pointerId)) apply()
  }
  const turnWheel = () => {
    clearTimeout(wheelRest)
    wheelRest = setTimeout(() => {
      if (map.scrollZoom.isActive()) return turnWheel()
      wheelRest = undefined
      apply()
    }, WHEEL_REST)
  }
  map.on('movestart', ({originalEvent}) => {
    isSentByUser = Boolean(originalEvent)
  })
  map.on('moveend', () => {
    if (!isSentByUser) return
    isSentByUser = false
    // Another movement may be starting right now.
    queueMicrotask(apply)
  })
  const surface = map.getCanvasContainer()
  surface.addEventListener('pointerdown', press, true)
  surface.addEventListener('wheel', turnWheel, {capture: true, passive: true})
  window.addEventListener('pointerup', release)
  window.addEventListener('pointercancel', release)

  return {
    drive(next) {
      wanted = next
      apply()
    },
    isDriving: () => isDriving,
    stop() {
      isSentByUser = false
      clearTimeout(wheelRest)
      window.removeEventListener('pointerup', release)
      window.removeEventListener('pointercancel', release)
    },
  }
}
