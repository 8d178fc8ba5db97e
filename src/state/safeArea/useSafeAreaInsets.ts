import {useSelector} from 'react-redux'
import {createSelector} from 'reselect'

import type {RootState} from '../rootReducer'

export const safeAreaInsetsSelector = createSelector(
  [({safeArea}: RootState) => safeArea.insets, ({safeArea}: RootState) => safeArea.noteHeight],
  (insets, noteHeight) => ({...insets, bottom: insets.bottom + noteHeight}),
)

/** Read from the store, not from the phone, so it serves outside a screen too. */
export const useSafeAreaInsets = () => useSelector(safeAreaInsetsSelector)
