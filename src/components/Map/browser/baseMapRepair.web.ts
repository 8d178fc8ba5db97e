import type {Map as BrowserMap, VectorTileSource} from 'maplibre-gl'

import {BASE_MAP} from './baseMapStyle'

/** The library never repeats a failed request, so areas viewed without a network would stay empty. Returns the
 * function that repeats them. */
export function createBaseMapRepair(map: BrowserMap) {
  let isIncomplete = false
  // When the browser takes away the canvas's memory, the map creates its sources again.
  map.on('style.load', () => {
    map.getSource<VectorTileSource>(BASE_MAP)?.on('error', () => {
      isIncomplete = true
    })
  })
  return () => {
    const source = map.getSource<VectorTileSource>(BASE_MAP)
    if (!isIncomplete || !source) return
    isIncomplete = false
    source.setUrl(source.url)
  }
}
