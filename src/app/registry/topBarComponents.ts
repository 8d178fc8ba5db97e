import {MenuButton} from '@/screens/liveMap/MenuButton'
import {VehiclesSearchableListButton} from '@/screens/liveMap/VehiclesSearchableListButton'
import {ActivityIndicator} from '@/screens/shell/topBar/ActivityIndicator'
import {TabScreenTopBarTitle} from '@/screens/shell/topBar/TabScreenTopBarTitle'

import type {Registry} from './registerNavigationComponents'

/** The components in the top bars of the first screens, and of several others. */
export const NavigationComponentRegistry = {
  ActivityIndicator: () => ActivityIndicator,
  MenuButton: () => MenuButton,
  TabScreenTopBarTitle: () => TabScreenTopBarTitle,
  VehiclesSearchableListButton: () => VehiclesSearchableListButton,
} satisfies Registry
