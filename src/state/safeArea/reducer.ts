import type {Insets} from '@/platform/safeArea/safeArea.types'

import {sets} from '../requests/cases'
import {createSlice, type SliceReducer} from '../requests/createSlice'
import {setInsets, setNoteHeight} from './actions'

interface SafeAreaState {
  /** The edges of the window that the phone covers. */
  insets: Insets
  /** The height of a note at the bottom edge, which covers more. */
  noteHeight: number
}

export const safeAreaReducer: SliceReducer<SafeAreaState> = createSlice({
  initialState: {insets: {top: 0, right: 0, left: 0, bottom: 0}, noteHeight: 0},
  cases: [sets(setInsets, 'insets'), sets(setNoteHeight, 'noteHeight')],
})
