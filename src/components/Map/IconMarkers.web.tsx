import {useEffect} from 'react'

import {useSurface} from './browser/surface'
import type {IconMarkersProps} from './map.types'

/** Any number of pictures on the map, which together cost as much as one. There is one such set to a map. */
export function IconMarkers(props: IconMarkersProps) {
  const {icons} = useSurface()
  useEffect(() => icons.show(props))
  useEffect(() => () => icons.clear(), [icons])
  return null
}
