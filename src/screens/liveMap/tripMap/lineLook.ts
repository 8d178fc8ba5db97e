import {TinyColor} from '@ctrl/tinycolor'

import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

// In points.
export const ROUTE_WIDTH = 4
export const EDGED_WIDTH = 7

/** Whether a colour needs a light edge on a dark map. */
export const isHardToSeeOnDark = (color: string) => new TinyColor(color).getLuminance() < 0.05

/** The colour of the edge that separates dark parts of a route from a dark map; null on a light one. */
export function useEdgeColor() {
  const theme = useTheme()
  const isAerial = useSelector(({map}: RootState) => map.preferredTripMapType !== 'standard')
  return isAerial || theme['appearance/default'] === 'dark' ? theme['generic/white'] : null
}
