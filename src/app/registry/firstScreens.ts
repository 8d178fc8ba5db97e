import {VehiclesScreen} from '@/screens/liveMap/VehiclesScreen'
import {AuthenticationScreen} from '@/screens/signIn/AuthenticationScreen/AuthenticationScreen'
import type {Registry} from './registerNavigationComponents'

/** The screens that a start can end on. A browser loads their code, and what they import, before it shows
 * anything: keep it small. */
export const FirstScreenRegistry = {
  AuthenticationScreen,
  VehiclesScreen,
} satisfies Registry
