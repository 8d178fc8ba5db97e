import type {Map as BrowserMap, VectorTileSource} from 'maplibre-gl'

import {BASE_MAP} from './baseMapStyle'

const MARGIN = 6

/** Shows the copyright notice of the base map, which its licence may require, in a free corner. */
export function showCopyright(map: BrowserMap) {
  const notice = document.createElement('small')
  notice.style.cssText =
    'position:absolute;font:9px sans-serif;color:#555;text-shadow:0 0 2px #fff,0 0 2px #fff;pointer-events:none'
  const place = () => {
    const {bottom = 0, left = 0} = map.getPadding()
    notice.style.bottom = `${bottom + MARGIN}px`
    notice.style.left = `${left + MARGIN}px`
  }
  map.on('sourcedata', ({sourceDataType, sourceId}) => {
    if (sourceId !== BASE_MAP || sourceDataType !== 'metadata') return
    const {attribution} = map.getSource<VectorTileSource>(BASE_MAP) ?? {}
    if (!attribution || notice.isConnected) return
    // Without its links, which would be too close to other controls for a finger.
    notice.textContent = new DOMParser().parseFromString(attribution, 'text/html').body.textContent
    map.getContainer().append(notice)
    place()
    map.on('move', place)
  })
}
