import {overlayChain, screenChain} from '../wrappers/chains'
import {OverlayRegistry} from './overlays'
import {registerNavigationComponents} from './registerNavigationComponents'
import {ScreenRegistry} from './screens'

export function registerRemainingComponents() {
  registerNavigationComponents(...screenChain)(ScreenRegistry)
  registerNavigationComponents(...overlayChain)(OverlayRegistry)
}

// Code that two files share is fetched before the first screen if a browser can fetch either by itself.
// So this file alone is fetched later, with everything that can wait.
export {Gallery} from '@/components/Gallery/Gallery'
export {RegistrationForm} from '../screens/AuthenticationScreen/RegistrationForm'
