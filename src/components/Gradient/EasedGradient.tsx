import {LinearGradient, type LinearGradientProps} from 'expo-linear-gradient'
import {useMemo} from 'react'

import {type EaseGradientOptions, easeGradient} from './easeGradient'

interface EasedGradientProps
  extends EaseGradientOptions,
    Omit<LinearGradientProps, 'colors' | 'locations'> {}

/** A gradient that changes along a curve. Pass stable `colorStops`: new ones are calculated again. */
export function EasedGradient({
  colorStops,
  easing,
  extraColorStopsPerTransition,
  ...props
}: EasedGradientProps) {
  const {colors, locations} = useMemo(
    () => easeGradient({colorStops, easing, extraColorStopsPerTransition}),
    [colorStops, easing, extraColorStopsPerTransition],
  )
  const [first, second, ...others] = colors
  const [start, next, ...further] = locations
  if (!first || !second || start === undefined || next === undefined) return null
  return (
    <LinearGradient
      {...props}
      colors={[first, second, ...others]}
      locations={[start, next, ...further]}
    />
  )
}
