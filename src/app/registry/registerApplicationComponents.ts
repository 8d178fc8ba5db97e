import {screenHost} from '@/navigation/host/screenHost'

import {screenChain, topBarComponentChain} from '../wrappers/chains'
import {FirstScreenRegistry} from './firstScreens'
import {registerNavigationComponents} from './registerNavigationComponents'
import {NavigationComponentRegistry} from './topBarComponents'

/** Makes every screen, overlay and top-bar component known to the screen host. */
export function registerApplicationComponents() {
  registerNavigationComponents(...screenChain)(FirstScreenRegistry)
  registerNavigationComponents(...topBarComponentChain)(NavigationComponentRegistry)
  screenHost.registerLater(async () => {
    const {remainingComponents} = await import('./laterCode')
    remainingComponents().registerRemainingComponents()
  })
}
