import {AuthenticationScreen} from '../screens/AuthenticationScreen/AuthenticationScreen'
import {VehiclesScreen} from '../screens/VehiclesScreen/VehiclesScreen'

/** The screens that a start can end on. A browser loads their code, and what they import, before it shows
 * anything: keep it small. */
export const FirstScreenRegistry = {
  AuthenticationScreen,
  VehiclesScreen,
}
