import type {Map as BrowserMap, StyleSpecification} from 'maplibre-gl'

import {fonts} from '@/themes/fontFamilies'

import type {MapCamera} from '../map.types'
import type {MapLibrary} from '../mapLibrary'
import {toCameraOptions} from './camera'

interface Opening {
  container: HTMLElement
  style: StyleSpecification
  initialCamera: MapCamera
  rotateEnabled: boolean
}

/** The map draws names once, with the typeface that is loaded at that time. */
const loadTypefaces = () =>
  Promise.allSettled(Object.values(fonts).map(family => document.fonts.load(`14px "${family}"`)))

export async function openMap(
  {Map: LibraryMap}: MapLibrary,
  {container, initialCamera, rotateEnabled, style}: Opening,
) {
  await loadTypefaces()
  if (!container.isConnected) return null
  const map: BrowserMap = new LibraryMap({
    container,
    style,
    ...toCameraOptions(initialCamera),
    attributionControl: false,
    canvasContextAttributes: {contextType: 'webgl2'},
    dragRotate: rotateEnabled,
    maxPitch: 0,
    minZoom: 1,
  })
  if (!rotateEnabled) {
    map.touchZoomRotate.disableRotation()
    map.keyboard.disableRotation()
  }
  // The only rules of the library's style sheet that a map without controls needs.
  Object.assign(container.style, {overflow: 'hidden'})
  Object.assign(map.getCanvas().style, {position: 'absolute', top: '0', left: '0'})
  Object.assign(map.getCanvasContainer().style, {
    cursor: 'grab',
    touchAction: 'none',
    userSelect: 'none',
  })
  return map
}
