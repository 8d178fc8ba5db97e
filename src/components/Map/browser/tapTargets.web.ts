import {tellDrawnThings} from '@/platform/presses/drawnThings'

import type {MapPoint} from '../map.types'
import type {Surface} from './surface'

/** Tells taps on markers and icons from taps on the map itself: only two of these zoom, or one that a drag follows. */
export function tellTapTargets({
  icons,
  map,
  presses,
}: Pick<Surface, 'map'> & {
  icons: Pick<Surface['icons'], 'at'>
  presses: Pick<Surface['presses'], 'isPressable'>
}) {
  const canvas = map.getCanvas()
  const iconAt = ({x, y}: MapPoint) => {
    const {left, top} = canvas.getBoundingClientRect()
    return icons.at({x: x - left, y: y - top})
  }
  tellDrawnThings(canvas, iconAt)

  let wasOnMap = false
  map.getCanvasContainer().addEventListener(
    'pointerdown',
    ({clientX: x, clientY: y, isPrimary, target}) => {
      const isOnMap = !presses.isPressable(target) && iconAt({x, y}) === undefined
      if (isOnMap) map.doubleClickZoom.enable()
      else map.doubleClickZoom.disable()
      // Else the map would take the drag of a single finger for a zoom, and two fingers for one.
      if (!isOnMap || !wasOnMap || !isPrimary) forgetTap(map)
      wasOnMap = isOnMap
    },
    true,
  )
}

function forgetTap({touchZoomRotate}: Pick<Surface['map'], 'touchZoomRotate'>) {
  touchZoomRotate.disable()
  touchZoomRotate.enable()
}
