import type {ColorToken} from '@/themes/themes'
import {useTheme} from '@/themes/useTheme'

const tokens = new Map<string, ColorToken>([
  ['Moderate', 'generic/amber'],
  ['Severe', 'generic/orange'],
  ['Extreme', 'generic/red'],
])

/** The colour of a weather alert by its severity. */
export const useSeverityColor = (severity: string | undefined) =>
  useTheme()[tokens.get(severity ?? '') ?? 'severeWeatherDefaultColor']
