import type {Map as BrowserMap} from 'maplibre-gl'
import {createContext, useContext} from 'react'

import type {Icons} from './icons'
import type {Pane} from './pane'
import type {Presses} from './presses'
import type {Shapes} from './shapes'

/** Gives markers and shapes access to the map. */
export interface Surface {
  map: BrowserMap
  pane: Pane
  shapes: Shapes
  icons: Icons
  presses: Presses
}

export const SurfaceContext = createContext<Surface | null>(null)

export function useSurface() {
  const surface = useContext(SurfaceContext)
  if (!surface) throw new Error('There is no map around the component')
  return surface
}
