import type {Map as BrowserMap} from 'maplibre-gl'

import {tellTapTargets} from './tapTargets'

test('two taps zoom on the map itself, and not on a marker or an icon', () => {
  const surface = document.createElement('div')
  const canvas = document.createElement('canvas')
  const marker = document.createElement('div')
  surface.append(canvas, marker)
  let zooms = true
  const map: Partial<BrowserMap> = {
    getCanvas: () => canvas,
    getCanvasContainer: () => surface,
    doubleClickZoom: {
      enable: () => {
        zooms = true
      },
      disable: () => {
        zooms = false
      },
    } as BrowserMap['doubleClickZoom'],
    touchZoomRotate: {enable() {}, disable() {}} as BrowserMap['touchZoomRotate'],
  }
  tellTapTargets({
    map: map as BrowserMap,
    icons: {at: ({x}) => (x === 100 ? 'Family Bus' : undefined)},
    presses: {isPressable: target => target === marker},
  })
  const zoomsAfter = (target: Element, clientX: number) => {
    target.dispatchEvent(new MouseEvent('pointerdown', {clientX, bubbles: true}))
    return zooms
  }
  expect([zoomsAfter(marker, 0), zoomsAfter(canvas, 0), zoomsAfter(canvas, 100)]).toEqual([
    false,
    true,
    false,
  ])
})
