import {useSelector} from 'react-redux'

import {selectTheme} from '@/state/theme/selectors'
import {ThemeNameContext} from '@/themes/useTheme'

import {createWrapper} from './createWrapper'

/** Has everything inside drawn in the theme that the user, or else the phone, prefers. */
export const withTheme = createWrapper('ThemeContainer', ({children}) => (
  <ThemeNameContext value={useSelector(selectTheme)}>{children}</ThemeNameContext>
))
