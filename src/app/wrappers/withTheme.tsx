import {createWrapper} from '@/navigation/wrappers/createWrapper'
import {selectTheme} from '@/state/theme/selectors'
import {useSelector} from '@/state/useSelector'
import {ThemeNameContext} from '@/themes/useTheme'

/** Has everything inside drawn in the theme that the user, or else the phone, prefers. */
export const withTheme = createWrapper('ThemeContainer', ({children}) => (
  <ThemeNameContext value={useSelector(selectTheme)}>{children}</ThemeNameContext>
))
