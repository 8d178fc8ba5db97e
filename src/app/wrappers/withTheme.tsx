import {useSelector} from 'react-redux'

import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {selectTheme} from '@/state/theme/selectors'
import {ThemeNameContext} from '@/themes/useTheme'

/** Has everything inside drawn in the theme that the user, or else the phone, prefers. */
export const withTheme = createWrapper('ThemeContainer', ({children}) => (
  <ThemeNameContext value={useSelector(selectTheme)}>{children}</ThemeNameContext>
))
