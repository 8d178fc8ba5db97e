/*
 * Sends pointer events to a fake map's surface and counts its jumps, to check when the driver
 * holds a camera back and when it catches up.
 */
import type {Map as BrowserMap} from 'maplibre-gl'

import {createMapDriver} from './mapDriver'

const camera = {
  center: {latitude: 41, longitude: -87},
  zoom: 16,
  heading: 0,
  pitch: 0,
  altitude: 0,
}

test('a driven map waits while it is held, and not for a button that opens a menu', () => {
  const surface = document.createElement('div')
  const jumpTo = jest.fn()
  const driver = createMapDriver({
    getCanvasContainer: () => surface,
    isEasing: () => false,
    jumpTo,
    on: jest.fn(),
  } as Partial<BrowserMap> as BrowserMap)
  const press = (button: number) =>
    surface.dispatchEvent(new MouseEvent('pointerdown', {button, bubbles: true}))

  press(2)
  driver.drive({camera})
  expect(jumpTo).toHaveBeenCalledTimes(1)

  press(0)
  // A new camera object is needed here, because the driver compares by identity and would skip the
  // same one on release.
  driver.drive({camera: {...camera, zoom: 15}})
  expect(jumpTo).toHaveBeenCalledTimes(1)
  window.dispatchEvent(new MouseEvent('pointerup'))
  expect(jumpTo).toHaveBeenCalledTimes(2)
  driver.stop()
})
