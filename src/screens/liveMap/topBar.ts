import type {TopBarOptions} from '@/navigation/host/host.types'
import {isIOS} from '@/platform/device/operatingSystem'

export const TOP_BAR_TITLE_ID = 'VehiclesScreenTopBarTitle'
export const MENU_BUTTON_ID = 'MenuButton'
export const SEARCH_BUTTON_ID = 'VehiclesSearchableListButton'

/** On Android, the title fills the bar and contains the buttons. */
const buttons: TopBarOptions = {
  leftButtons: [{id: MENU_BUTTON_ID, component: {name: 'MenuButton', id: MENU_BUTTON_ID}}],
  rightButtons: [{id: SEARCH_BUTTON_ID, icon: 'searchCars', accessibilityLabel: 'Search vehicles'}],
}

export const topBar: TopBarOptions = {
  drawBehind: true,
  background: {color: 'transparent'},
  title: {alignment: 'fill', component: {name: 'TabScreenTopBarTitle', id: TOP_BAR_TITLE_ID}},
  ...(isIOS() && buttons),
}
