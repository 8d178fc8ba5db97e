import type {Map as BrowserMap} from 'maplibre-gl'

import type {AnimatedMapProps, EdgePadding, MapCamera} from '../map.types'
import {isSamePadding, NO_PADDING, toBrowserZoom, toCameraOptions} from './camera'

/** The wheel's events come in bursts, and the map starts to zoom only after some of them. */
const WHEEL_REST = 300

export interface MapDriver {
  /** Without a camera the map stays where it is, and is the user's. */
  drive(wanted: AnimatedMapProps): void
  /** Whether the map moves because it is driven. */
  isDriving(): boolean
  stop(): void
}

/** Applies what follows an animation. */
export function createMapDriver(map: BrowserMap): MapDriver {
  let wanted: AnimatedMapProps = {}
  let padding: EdgePadding = NO_PADDING
  let camera: MapCamera | undefined
  let isDriving = false
  const fingers = new Set<number>()
  let wheelRest: ReturnType<typeof setTimeout> | undefined
  /** What a key or a double click has begun goes on without them. */
  let isSentByUser = false

  function apply() {
    // Each camera that is set ends the gesture under way: the user could never move a map that follows
    // a vehicle in every frame.
    if (fingers.size > 0 || wheelRest !== undefined || isSentByUser) return
    isDriving = true
    const {mapPadding = NO_PADDING, maxZoomLevel} = wanted
    if (maxZoomLevel !== undefined && map.getMaxZoom() !== toBrowserZoom(maxZoomLevel))
      map.setMaxZoom(toBrowserZoom(maxZoomLevel))
    const hasNewPadding = !isSamePadding(mapPadding, padding)
    const hasNewCamera = wanted.camera !== undefined && wanted.camera !== camera
    if (hasNewPadding && !hasNewCamera && map.isEasing()) {
      // The camera is on its way to something that was pressed, and a jump would end that.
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
    // The menu that another button opens may keep its release to itself.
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
    // Another movement may be taking its place right now.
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
