import {isIOS} from '@/platform/device/operatingSystem'
import type {ThemePreference} from '@/state/theme/actions'
import {type ColorToken, themes} from '@/themes/themes'

import type {AppearanceColor, ScreenOptions} from '../host/host.types'
import {mergeOptions} from '../host/options'
import {screenHost} from '../host/screenHost'
import {defaultNavigationOptions} from './defaultNavigationOptions'

interface Preference {
  themeNamePreference: ThemePreference['name']
  /** On iOS the system itself follows the user's choice; the host draws what the system reports. */
  themeColorSchemePreference?: ThemePreference['colorScheme']
}

/** Has the host draw its bars and backgrounds in the colours of the user's theme. */
export const setDefaultOptions = (preference: Preference) =>
  screenHost.setDefaultOptions(mergeOptions(defaultNavigationOptions, themeOptions(preference)))

function themeOptions({
  themeNamePreference: name,
  themeColorSchemePreference = null,
}: Preference): ScreenOptions {
  const chosen = isIOS() ? null : themeColorSchemePreference
  const color = (token: ColorToken): AppearanceColor => ({
    light: themes[`${name}-${chosen ?? 'light'}`][token],
    dark: themes[`${name}-${chosen ?? 'dark'}`][token],
  })
  return {
    layout: {
      backgroundColor: color('background/screen'),
      componentBackgroundColor: color('background/screen'),
    },
    topBar: {background: {color: color('header/modal')}},
  }
}
