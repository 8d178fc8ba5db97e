import {isEqual} from 'es-toolkit'
import {useLayoutEffect, useState} from 'react'
import {useStore} from 'react-redux'

import {PageSheetKeyboardAvoidingView} from '@/components/KeyboardAvoiding/PageSheetKeyboardAvoidingView'
import {LoadingView} from '@/components/Loading/LoadingView'
import {useSearchRow} from '@/components/TableView/useSearchRow'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import type {TopBarButton} from '@/navigation/host/host.types'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import {screen} from '@/navigation/rootLayout'
import {transitionBottomSheetToSamePointForNewlySelectedVehicle} from '@/navigation/vehicleSwitcher/newlySelectedVehicle'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getSortedVehicleIdsList, getSortedVehiclesList} from '@/state/vehicles/selectors'
import {fonts} from '@/themes/fontFamilies'

import {GarageList} from './GarageList'
import {searchVehicles} from './searchVehicles'

const EDIT = 'garageScreenEditButton'
const DONE = 'garageScreenDoneButton'
const ADD = 'AddVehicleButton'

/** "Vehicles": selects the vehicle on the live map, sorts the vehicles, and adds new ones. */
export const GarageScreen: NavigationComponent = () => {
  const componentId = useHostComponentId()
  const shownId = useGlobalNavigationProps('GarageScreen', 'vehicleId')
  const {getState} = useStore<RootState>()
  const {searchText, searchRow} = useSearchRow({placeholder: 'Search Vehicles'})
  const [isSorting, setIsSorting] = useState(false)
  if (isSorting && searchText !== '') setIsSorting(false)
  // Vehicles report continuously, but rarely change the list.
  const vehicleIds = useSelector(
    (state: RootState) =>
      searchVehicles(getSortedVehiclesList(state), searchText).map(({id}) => id),
    isEqual,
  )

  useButtons({isSorting, canSort: searchText === ''})
  useTopBarButtonPress(EDIT, () => setIsSorting(true))
  useTopBarButtonPress(DONE, () => setIsSorting(false))
  useTopBarButtonPress(
    ADD,
    () => void ThrottleNavigation.push(componentId, screen('AddVehicleScreen')),
  )

  const choose = useLatestCallback((vehicleId: string) => {
    const index = getSortedVehicleIdsList(getState()).indexOf(vehicleId)
    transitionBottomSheetToSamePointForNewlySelectedVehicle({vehicleId, index})
    void screenHost.dismissAllModals()
  })

  if (vehicleIds.length === 0 && searchText === '') return <LoadingView />
  return (
    <PageSheetKeyboardAvoidingView>
      {searchRow}
      <GarageList
        // A search starts at the top of the list.
        key={searchText === '' ? 'all' : 'found'}
        vehicleIds={vehicleIds}
        shownId={shownId}
        isSorting={isSorting}
        onChoose={choose}
      />
    </PageSheetKeyboardAvoidingView>
  )
}
GarageScreen.navigationOptions = {topBar: {title: {text: 'Vehicles'}}}

const closeButton = cancelButton('garageScreenCloseButton', 'Close')
const addButton: TopBarButton = {id: ADD, icon: 'plus', accessibilityLabel: 'Add Vehicle'}
const editButton: TopBarButton = {id: EDIT, text: 'Edit', fontFamily: fonts.helveticaNowRegular}
const doneButton: TopBarButton = {id: DONE, text: 'Done', fontFamily: fonts.helveticaNowBold}

/** While the list is sorted, a swipe must not close the screen. */
function useButtons({canSort, isSorting}: {canSort: boolean; isSorting: boolean}) {
  const componentId = useHostComponentId()
  useLayoutEffect(() => {
    screenHost.mergeOptions(componentId, {
      modal: {swipeToDismiss: !isSorting},
      topBar: {
        leftButtons: isSorting ? [] : [closeButton],
        rightButtons: isSorting ? [doneButton] : canSort ? [editButton, addButton] : [addButton],
      },
    })
  }, [canSort, componentId, isSorting])
}
