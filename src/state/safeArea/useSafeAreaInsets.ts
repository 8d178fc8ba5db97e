import {useSelector} from 'react-redux'
import {createSelector} from 'reselect'

import type {RootState} from '../rootReducer'

export const safeAreaInsetsSelector = createSelector(
  [({safeArea}: RootState) => safeArea.insets, ({safeArea}: RootState) => safeArea.noteHeight],
  (insets, noteHeight) => ({...insets, bottom: insets.bottom + noteHeight}),
)

/** Reads the insets from the store, so it also works outside a screen. */
export const useSafeAreaInsets = () => useSelector(safeAreaInsetsSelector)
