import type {Map as BrowserMap, LayerSpecification} from 'maplibre-gl'

/** Changes the look of the base map. Setting a new style would also remove what the application has drawn on
 * it. */
export function repaint(map: BrowserMap, layers: LayerSpecification[]) {
  for (const {id, layout, paint} of layers) {
    for (const [name, value] of Object.entries(paint ?? {})) map.setPaintProperty(id, name, value)
    map.setLayoutProperty(id, 'visibility', layout?.visibility ?? 'visible')
  }
}
