/*
 * Connects the map's state with its top bar, which receives its props by component id through
 * `updateProps`. On iOS the menu button gets its own handler and the search button reports through
 * `useTopBarButtonPress`. On other platforms the title component receives both buttons with their
 * handlers. Either way the search button opens the same garage modal.
 */
import {useCallback, useEffect} from 'react'

import {useTopBarTitle} from '@/components/TopBarButton/useTopBarTitle'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {useSearchBarTopBarOptions} from '@/navigation/options/searchBarTopBar'
import {screen} from '@/navigation/rootLayout'
import {isIOS} from '@/platform/device/operatingSystem'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {MenuButton} from './MenuButton'
import {useMapTripId, useMapVehicleId} from './selection'
import {MENU_BUTTON_ID, SEARCH_BUTTON_ID, TOP_BAR_TITLE_ID} from './topBar'
import {VehiclesSearchableListButton} from './VehiclesSearchableListButton'

/** Sets the title of the top bar, and handles its buttons. */
export function useTopBar() {
  const {updateProps} = useGlobalNavigationPropsActions()
  // Changes with the selected vehicle and the search options, so the effect below runs again and
  // replaces the handler. Otherwise the button would open the garage with an earlier vehicle.
  const presentGarage = useGaragePresenter()
  useTopBarButtonPress(SEARCH_BUTTON_ID, presentGarage)
  useEffect(() => {
    if (isIOS()) {
      updateProps(MENU_BUTTON_ID, {onLeftButtonPress: presentHelpModal})
    } else {
      updateProps(TOP_BAR_TITLE_ID, {
        leftButtonComponent: MenuButton,
        onLeftButtonPress: presentHelpModal,
        rightButtonComponent: VehiclesSearchableListButton,
        onRightButtonPress: presentGarage,
      })
    }
  }, [presentGarage, updateProps])

  const vehicleId = useMapVehicleId()
  // An unknown vehicle gives an undefined title.
  useTopBarTitle(
    useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.displayName),
  )
  const shouldRenderVehicleTitle = useMapTripId() !== undefined
  // Kept apart from the buttons, so that a trip that opens or closes does not send the button
  // components again.
  useEffect(() => {
    updateProps(TOP_BAR_TITLE_ID, {vehicleId, shouldRenderVehicleTitle})
  }, [shouldRenderVehicleTitle, updateProps, vehicleId])
}

/**
 * Defined outside the hook, so it stays the same function and need not be a dependency of the
 * effect.
 */
const presentHelpModal = () =>
  ThrottleNavigation.showModal({
    stack: {id: 'HelpCenterStack', children: [screen('HelpCenterScreen')]},
  })

function useGaragePresenter() {
  const vehicleId = useMapVehicleId()
  const options = useSearchBarTopBarOptions('Search Vehicles')
  // Keeps its identity between renders as long as the vehicle and the options stay the same, which
  // spares needless updates of the top bar.
  return useCallback(() => {
    const garage = screen('GarageScreen', {vehicleId}, options)
    ThrottleNavigation.showModal({stack: {id: 'GarageScreenStack', children: [garage]}})
  }, [options, vehicleId])
}
