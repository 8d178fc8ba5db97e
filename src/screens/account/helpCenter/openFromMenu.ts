import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'

type MenuPage = 'AccountScreen' | 'ThemeScreen' | 'UnitsScreen' | 'WhatsNewScreen'

/** From there the user comes back to the menu. */
export const openFromMenu = (name: MenuPage) =>
  ThrottleNavigation.push('HelpCenterScreen', screen(name))
