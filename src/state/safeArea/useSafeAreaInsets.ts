import {useContext} from 'react'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'

import type {RootState} from '../rootReducer'
import {useSelector} from '../useSelector'

/** The edges of the enclosing screen that the phone or a note covers. Overlays have those of the window. */
export function useSafeAreaInsets() {
  const own = useContext(SafeAreaInsetsContext)
  const {insets, noteHeight} = useSelector(({safeArea}: RootState) => safeArea)
  const {bottom, ...others} = own ?? insets
  return {...others, bottom: bottom + noteHeight}
}
