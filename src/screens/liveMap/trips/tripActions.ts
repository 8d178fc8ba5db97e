import {useDispatch} from 'react-redux'

import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import type {TopBarButton} from '@/navigation/host/host.types'
import {screen} from '@/navigation/rootLayout'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import type {ComponentInputs} from '@/state/globalNavigationProps/inputs'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import {useSelectOnMap} from '@/state/selectOnMap'
import type {CondensedTrip} from '@/state/tripDays/tripRows'
import type {bulkDeleteTrip, deleteTrip} from '@/state/trips/actions'

import {useAreaView} from '../camera/views'
import {useVehiclesMapViewContext} from '../map/VehiclesMapViewContext'
import {useSheetTripId, useSheetVehicleId} from '../selection'
import {useTripDetailsSheet} from './tripSheets'

const addButton: TopBarButton = {
  id: 'TripTagsAddButton',
  icon: 'plus',
  accessibilityLabel: 'New tag',
}

interface TagsScreen {
  title: string
  canAdd: boolean
}

/** Opens the tags, for one trip to switch them, for several to select one. */
export const showTags = (
  inputs: ComponentInputs['TripTagsScreen'],
  {title, canAdd}: TagsScreen = {title: 'Tag Trip', canAdd: true},
) =>
  ThrottleNavigation.showModal({
    stack: {
      id: 'TripTagsStack',
      children: [
        screen('TripTagsScreen', inputs, {
          topBar: {title: {text: title}, rightButtons: canAdd ? [addButton] : []},
        }),
      ],
    },
  })

/** Returns the function that opens the sheet of a single trip. */
export function useTripOpener() {
  const {setProps} = useGlobalNavigationPropsActions()
  const sheet = useTripDetailsSheet()
  const vehicleId = useSheetVehicleId()
  return (tripId: string) => {
    setProps(sheet.name, {vehicleId, tripId})
    sheet.present()
  }
}

/** Returns the function that selects a trip of the list. The map moves there at once, before the route is
 * loaded. */
export function useTripSelector() {
  const selectOnMap = useSelectOnMap()
  const showArea = useAreaView()
  return (trip: CondensedTrip, isAnimated: boolean) => {
    const start = trip.start.location?.gps
    showArea({
      corners: cornersOf(trip),
      start: start && {latitude: start.lat, longitude: start.lon},
      isAnimated,
    })
    selectOnMap({tripId: trip._id})
  }
}

const cornersOf = ({bounds}: CondensedTrip) => [
  {latitude: bounds?.minLat ?? 0, longitude: bounds?.maxLon ?? 0},
  {latitude: bounds?.maxLat ?? 0, longitude: bounds?.minLon ?? 0},
]

interface Deletion {
  title: string
  message: string
  change: ReturnType<typeof deleteTrip> | ReturnType<typeof bulkDeleteTrip>
  onDelete?: () => void
}

/** Returns the function that deletes trips after a confirmation. The map stops showing them. */
export function useTripDeletion() {
  const dispatch = useDispatch()
  const selectOnMap = useSelectOnMap()
  const {follow} = useVehiclesMapViewContext()
  const selectedTripId = useSheetTripId()
  const deleteTrips = useLatestCallback(({change, onDelete}: Deletion) => {
    if (change.meta.changed.some(({tripId}) => tripId === selectedTripId)) {
      selectOnMap({tripId: null, isUnselectedTripMode: true})
      follow('vehicle')
    }
    dispatch(change)
    onDelete?.()
  })
  return (deletion: Deletion) =>
    showAlert(deletion.title, deletion.message, [
      {text: 'Cancel', style: 'cancel'},
      {text: 'Delete', style: 'destructive', onPress: () => deleteTrips(deletion)},
    ])
}
