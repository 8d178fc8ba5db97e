import {useMemo} from 'react'
import {StyleSheet, type ViewStyle} from 'react-native'

import {easeOut} from '@/components/Motion/easings'
import {useTheme} from '@/themes/useTheme'

import {EasedGradient} from './EasedGradient'

interface ActivationGradientProps {
  /** From top to bottom. */
  colors?: readonly [string, string]
  style?: ViewStyle
}

/** The background of all steps that lead from a new device to its first drive. */
export function ActivationGradient({colors, style}: ActivationGradientProps) {
  const theme = useTheme()
  const [top, bottom] = colors ?? [
    theme['surface/activation/top'],
    theme['surface/activation/bottom'],
  ]
  const colorStops = useMemo(() => ({0: {color: top}, 1: {color: bottom}}), [top, bottom])
  return (
    <EasedGradient
      colorStops={colorStops}
      easing={easeOut}
      extraColorStopsPerTransition={20}
      style={[StyleSheet.absoluteFill, style]}
    />
  )
}
