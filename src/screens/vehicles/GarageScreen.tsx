/*
 * Lists the vehicles in the order of the sorted selector and reacts to a press in one of two ways.
 * A row hands its vehicle to the map's bottom sheet and dismisses the modals, while the plus
 * button pushes the screen for adding a vehicle onto the same stack. The top bar buttons are
 * declared in the static options and handled by hooks inside the component, connected only through
 * their ids.
 */
import {useContext} from 'react'
import {FlatList} from 'react-native'
import {useSelector} from 'react-redux'

import {TableViewCell} from '@/components/TableView/TableViewCell'
import {Text} from '@/components/Text/Text'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {VehicleAvatarImage} from '@/components/VehicleImage/VehicleAvatarImage'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {HostedInstanceContext, useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import {screen} from '@/navigation/rootLayout'
import {transitionBottomSheetToSamePointForNewlySelectedVehicle} from '@/navigation/vehicleSwitcher/newlySelectedVehicle'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {getSortedVehiclesList} from '@/state/vehicles/selectors'

/**
 * Used both in the navigation options and in the hooks. If the two uses differed, the button would
 * still show but its press would find no handler.
 */
const CLOSE = 'garageScreenCloseButton'
const ADD = 'AddVehicleButton'

/** All vehicles, to choose the one that the map shows or to add another. */
export const GarageScreen: NavigationComponent = () => {
  const {componentId} = useContext(HostedInstanceContext)
  const vehicles = useSelector(getSortedVehiclesList)
  useCloseButton(CLOSE)
  useTopBarButtonPress(ADD, () => ThrottleNavigation.push(componentId, screen('AddVehicleScreen')))

  // The index is the row's place in the sorted list, so it has to come from the same order as the
  // one shown here.
  function choose(vehicleId: string, index: number) {
    // The sheet is told of the new vehicle before the modals are dismissed; the dismissal is not
    // awaited.
    transitionBottomSheetToSamePointForNewlySelectedVehicle({vehicleId, index})
    void screenHost.dismissAllModals()
  }
  return (
    <FlatList
      data={vehicles}
      keyExtractor={({id}) => id}
      windowSize={5}
      renderItem={({item: {id, displayName}, index}) => (
        <TableViewCell onPress={() => choose(id, index)}>
          <VehicleAvatarImage vehicleId={id} size={50} style={{marginRight: 15}} />
          <Text>{displayName}</Text>
        </TableViewCell>
      )}
    />
  )
}
GarageScreen.displayName = 'GarageScreen'
GarageScreen.navigationOptions = {
  topBar: {
    title: {text: 'Vehicles'},
    leftButtons: [cancelButton(CLOSE, 'Close')],
    rightButtons: [{id: ADD, icon: 'plus', accessibilityLabel: 'Add Vehicle'}],
  },
}
