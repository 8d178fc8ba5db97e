import type {ColorScheme} from '@/platform/appearance/appearance.types'

import {createPlainAction} from '../requests/actions'

export const SET_COLOR_SCHEME = 'colorScheme/SET_COLOR_SCHEME'
export const setColorScheme = createPlainAction<ColorScheme | null>(SET_COLOR_SCHEME)
