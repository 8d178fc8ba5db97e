import {MenuButton} from '@/screens/liveMap/MenuButton'
import {VehiclesSearchableListButton} from '@/screens/liveMap/VehiclesSearchableListButton'
import {ActivityIndicator} from '@/screens/shell/topBar/ActivityIndicator'
import {TabScreenTopBarTitle} from '@/screens/shell/topBar/TabScreenTopBarTitle'
import {VehicleScreenTopBarTitle} from '@/screens/shell/topBar/VehicleScreenTopBarTitle'

import type {Registry} from './registerNavigationComponents'

/** Every component that can be drawn in a top bar. */
export const NavigationComponentRegistry = {
  ActivityIndicator: () => ActivityIndicator,
  MenuButton: () => MenuButton,
  TabScreenTopBarTitle: () => TabScreenTopBarTitle,
  VehicleScreenTopBarTitle: () => VehicleScreenTopBarTitle,
  VehiclesSearchableListButton: () => VehiclesSearchableListButton,
} satisfies Registry
