import type {Map as BrowserMap, LayerSpecification} from 'maplibre-gl'

/** Gives the base map another look. A new style would do the same, but throw away what is drawn on the map. */
export function repaint(map: BrowserMap, layers: LayerSpecification[]) {
  for (const {id, layout, paint} of layers) {
    for (const [name, value] of Object.entries(paint ?? {})) map.setPaintProperty(id, name, value)
    map.setLayoutProperty(id, 'visibility', layout?.visibility ?? 'visible')
  }
}
