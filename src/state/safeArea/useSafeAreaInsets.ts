import {useSelector} from 'react-redux'

import type {RootState} from '../rootReducer'

export const safeAreaInsetsSelector = (state: RootState) => state.safeArea.insets

/** Read from the store, not from the phone, so it serves outside a screen too. */
export const useSafeAreaInsets = () => useSelector(safeAreaInsetsSelector)
