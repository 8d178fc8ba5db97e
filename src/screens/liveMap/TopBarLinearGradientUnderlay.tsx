import {useMemo} from 'react'

import {EasedGradient} from '@/components/Gradient/EasedGradient'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {useTheme} from '@/themes/useTheme'

/** Darkens the top of the map to keep the top bar readable. */
export function TopBarLinearGradientUnderlay() {
  const theme = useTheme()
  const {screenTopOffset} = useNavigationConstants()
  const colorStops = useMemo(
    () => ({0: {color: `${theme['generic/black']}BF`}, 1: {color: 'transparent'}}),
    [theme],
  )
  return (
    <EasedGradient
      colorStops={colorStops}
      style={{
        position: 'absolute',
        top: 0,
        left: 0,
        right: 0,
        height: screenTopOffset + 75,
        pointerEvents: 'none',
        // Chromium then draws it by itself. Together with the buttons beside it, it was drawn a second time below
        // a button that came back, and darkened its corners.
        backfaceVisibility: 'hidden',
      }}
    />
  )
}
