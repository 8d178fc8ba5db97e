import {overlayChain, screenChain, topBarComponentChain} from '../wrappers/chains'
import {OverlayRegistry} from './overlays'
import {registerNavigationComponents} from './registerNavigationComponents'
import {ScreenRegistry} from './screens'
import {NavigationComponentRegistry} from './topBarComponents'

export function registerApplicationComponents() {
  registerNavigationComponents(...screenChain)(ScreenRegistry)
  registerNavigationComponents(...overlayChain)(OverlayRegistry)
  registerNavigationComponents(...topBarComponentChain)(NavigationComponentRegistry)
}
