import {appearance} from '@/platform/appearance/appearance'
import type {ColorScheme} from '@/platform/appearance/appearance.types'

import {createSlice, type SliceReducer} from '../requests/createSlice'
import {SET_COLOR_SCHEME} from './actions'

interface ColorSchemeState {
  /** The appearance that the system reported last; null when it reports none. */
  data: ColorScheme | null
}

export const colorSchemeReducer: SliceReducer<ColorSchemeState> = createSlice({
  initialState: {data: appearance.current()},
  sets: {[SET_COLOR_SCHEME]: 'data'},
})
