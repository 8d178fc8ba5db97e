import type {ColorScheme} from '@/platform/appearance/appearance.types'

import {createPlainAction} from '../requests/actions'

export interface ThemePreference {
  /** The family of themes. */
  name: 'quorvel'
  /** Null follows the system. */
  colorScheme: ColorScheme | null
}

export const SET_PREFERENCE = 'theme/SET_PREFERENCE'
export const setPreference = createPlainAction<ThemePreference>(SET_PREFERENCE)
