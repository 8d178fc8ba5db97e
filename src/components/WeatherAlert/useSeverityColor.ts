import type {ColorToken} from '@/themes/themes'
import {useTheme} from '@/themes/useTheme'

const tokens = new Map<string, ColorToken>([
  ['Moderate', 'generic/amber'],
  ['Severe', 'generic/orange'],
  ['Extreme', 'generic/red'],
])

/** What a weather alert is painted with, by how grave it is. */
export const useSeverityColor = (severity: string) =>
  useTheme()[tokens.get(severity) ?? 'severeWeatherDefaultColor']
