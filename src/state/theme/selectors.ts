import {createSelector} from 'reselect'

import {appearance} from '@/platform/appearance/appearance'
import {isIOS} from '@/platform/device/operatingSystem'
import {Logger} from '@/platform/logger/Logger'

import type {RootState} from '../rootReducer'

export const selectThemePreference = (state: RootState) => state.theme.preference
export const selectThemeNamePreference = (state: RootState) => state.theme.preference.name
export const selectThemeColorSchemePreference = (state: RootState) =>
  state.theme.preference.colorScheme

/** The name of the theme to draw with. On iOS the system adopts the user's preference, and reports it as its
 * own. */
export const selectTheme = createSelector(
  [selectThemePreference, (state: RootState) => state.colorScheme.data],
  ({name, colorScheme}, systemColorScheme) => {
    if (isIOS()) return `${name}-${systemColorScheme ?? 'light'}` as const
    reportMissingAppearance()
    return `${name}-${colorScheme ?? systemColorScheme ?? 'light'}` as const
  },
)

function reportMissingAppearance() {
  const getColorScheme = appearance.current()
  if (getColorScheme) return
  Logger.error(
    new Error(
      `Appearance has an unexpected value, unwillingly defaulting to light theme: ${JSON.stringify({getColorScheme})}`,
    ),
  )
}
