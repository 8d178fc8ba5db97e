import {placeholderOverlay} from './placeholder'

/** Every component that a screen can have drawn into its top bar. */
export const NavigationComponentRegistry = {
  ActivityIndicator: placeholderOverlay('ActivityIndicator'),
  MenuButton: placeholderOverlay('MenuButton'),
  TabScreenTopBarTitle: placeholderOverlay('TabScreenTopBarTitle'),
  VehicleScreenTopBarTitle: placeholderOverlay('VehicleScreenTopBarTitle'),
  VehiclesSearchableListButton: placeholderOverlay('VehiclesSearchableListButton'),
}
