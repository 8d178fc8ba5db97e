import type {useVehicleSwitcherCardsBottomSheetContext} from '@/screens/liveMap/cards/cardsSheet'
import type {useSingleVehicleBottomSheetContext} from '@/screens/liveMap/sheets/singleVehicleSheet'
import type {TripSheet} from '@/screens/liveMap/trips/tripSheets'
import type {ComponentName} from '@/state/globalNavigationProps/inputs'

import {overlayChain, screenChain, topBarComponentChain} from '../wrappers/chains'
import type {FirstScreenRegistry} from './firstScreens'
import {LaterTopBarRegistry} from './laterTopBarComponents'
import {OverlayRegistry} from './overlays'
import {registerNavigationComponents} from './registerNavigationComponents'
import {ScreenRegistry} from './screens'
import type {NavigationComponentRegistry} from './topBarComponents'

type Registered = keyof (typeof FirstScreenRegistry &
  typeof LaterTopBarRegistry &
  typeof NavigationComponentRegistry &
  typeof OverlayRegistry &
  typeof ScreenRegistry)

/** Sheets are drawn by the screen below them. */
type Sheet =
  | TripSheet
  | ReturnType<typeof useVehicleSwitcherCardsBottomSheetContext>
  | ReturnType<typeof useSingleVehicleBottomSheetContext>

/** Here the compiler names whatever has inputs but is in no registry, so that nothing could open it. */
const _missing: Record<Exclude<ComponentName, Registered | Sheet['name']>, never> = {}

export function registerRemainingComponents() {
  registerNavigationComponents(...screenChain)(ScreenRegistry)
  registerNavigationComponents(...overlayChain)(OverlayRegistry)
  registerNavigationComponents(...topBarComponentChain)(LaterTopBarRegistry)
}
