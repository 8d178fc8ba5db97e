import {overlayChain, screenChain} from '../wrappers/chains'
import {OverlayRegistry} from './overlays'
import {registerNavigationComponents} from './registerNavigationComponents'
import {ScreenRegistry} from './screens'

export function registerRemainingComponents() {
  registerNavigationComponents(...screenChain)(ScreenRegistry)
  registerNavigationComponents(...overlayChain)(OverlayRegistry)
}
