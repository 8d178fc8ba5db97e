import {appearance} from '@/platform/appearance/appearance'
import type {ColorScheme} from '@/platform/appearance/appearance.types'

import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setColorScheme} from './actions'

interface ColorSchemeState {
  /** The appearance that the system reported last; null when it reports none. */
  data: ColorScheme | null
}

export const colorSchemeReducer: SliceReducer<ColorSchemeState> = createSlice({
  initialState: {data: appearance.current()},
  cases: [sets(setColorScheme, 'data')],
})
