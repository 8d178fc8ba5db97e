import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'

type MenuPage = 'AccountScreen' | 'ThemeScreen' | 'UnitsScreen' | 'WhatsNewScreen'

/** Opened over the menu, to which the user returns. */
export const openFromMenu = (name: MenuPage) =>
  ThrottleNavigation.push('HelpCenterScreen', screen(name))
