import {ActivityIndicator} from '../topBar/ActivityIndicator'
import {MenuButton} from '../topBar/MenuButton'
import {TabScreenTopBarTitle} from '../topBar/TabScreenTopBarTitle'
import {VehicleScreenTopBarTitle} from '../topBar/VehicleScreenTopBarTitle'
import {VehiclesSearchableListButton} from '../topBar/VehiclesSearchableListButton'

/** Every component that a screen can have drawn into its top bar. */
export const NavigationComponentRegistry = {
  ActivityIndicator,
  MenuButton,
  TabScreenTopBarTitle,
  VehicleScreenTopBarTitle,
  VehiclesSearchableListButton,
}
