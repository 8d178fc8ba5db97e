import {useEffect} from 'react'

import {useSurface} from './browser/surface'
import type {IconMarkersProps} from './map.types'

/** Any number of pictures on the map, drawn together as fast as a single one. Use one set per map. */
export function IconMarkers(props: IconMarkersProps) {
  const {icons} = useSurface()
  useEffect(() => icons.show(props))
  useEffect(() => () => icons.clear(), [icons])
  return null
}
