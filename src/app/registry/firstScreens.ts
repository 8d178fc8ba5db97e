import {VehiclesScreen} from '@/screens/liveMap/VehiclesScreen'
import {AuthenticationScreen} from '@/screens/signIn/AuthenticationScreen/AuthenticationScreen'

import type {Registry} from './registerNavigationComponents'

/** Screens that the application can start with. A browser loads them, and what they import, before it shows
 * anything: keep them small. */
export const FirstScreenRegistry = {
  AuthenticationScreen: () => AuthenticationScreen,
  VehiclesScreen: () => VehiclesScreen,
} satisfies Registry
