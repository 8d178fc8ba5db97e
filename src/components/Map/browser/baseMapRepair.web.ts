import type {Map as BrowserMap, VectorTileSource} from 'maplibre-gl'

import {BASE_MAP} from './baseMapStyle'

/** The library asks for nothing twice: what was looked at without a network would stay empty. Gives the function
 * that asks for it again. */
export function createBaseMapRepair(map: BrowserMap) {
  let isIncomplete = false
  // With the memory of its canvas a map also loses its sources, and makes new ones.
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
