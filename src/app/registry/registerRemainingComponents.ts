import {overlayChain, screenChain} from '../wrappers/chains'
import {OverlayRegistry} from './overlays'
import {registerNavigationComponents} from './registerNavigationComponents'
import {ScreenRegistry} from './screens'

export function registerRemainingComponents() {
  registerNavigationComponents(...screenChain)(ScreenRegistry)
  registerNavigationComponents(...overlayChain)(OverlayRegistry)
}

export * as liveMapParts from '@/screens/liveMap/later/laterParts'
export {RegistrationForm} from '@/screens/signIn/AuthenticationScreen/RegistrationForm'
// Code that two files share is fetched before the first screen if a browser can fetch either by itself.
// So this file alone is fetched later, with everything that can wait.
export {Gallery} from '../gallery/Gallery'
