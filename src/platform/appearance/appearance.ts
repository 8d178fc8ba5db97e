import {Appearance as SystemAppearance} from 'react-native'

import type {Appearance, ColorScheme} from './appearance.types'

const toColorScheme = (name: string | null | undefined): ColorScheme | null =>
  name === 'dark' || name === 'light' ? name : null

export const appearance: Appearance = {
  current: () => toColorScheme(SystemAppearance.getColorScheme()),
  onChange(listener) {
    const subscription = SystemAppearance.addChangeListener(({colorScheme}) =>
      listener(toColorScheme(colorScheme)),
    )
    return () => subscription.remove()
  },
  override: scheme => SystemAppearance.setColorScheme(scheme ?? 'unspecified'),
}
