/*
 * Draws the header and list of the trips sheet and starts the loading of months, days, trip and
 * geo zones through hooks that share the sheet's context. The failure and the retry of the months
 * and days go down to the list. Two more hooks refresh the account when the sheet comes to the
 * front, and keep the navigation props in step with the selected vehicle and trip.
 */
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {useSharedState} from '@/components/Motion/useSharedState'
import {BOTTOM_SHEET_BORDER_RADIUS} from '@/components/Sheet/borderRadius'
import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {appState} from '@/platform/appState/appState'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import type {RootState} from '@/state/rootReducer'
import {fetchAccount} from '@/state/user/actions'
import {useTheme} from '@/themes/useTheme'

import {useSelectedTripId, useSelectedVehicleId} from '../selection'
import {TripsListView} from './list/TripsListView'
import {TripsHeader} from './TripsHeader'
import {useTripsBottomSheetContext} from './tripSheets'
import {useIsUnselectedTripMode} from './tripsSheetProps'
import {useBottomSheetFetchGeoZones} from './useBottomSheetFetchGeoZones'
import {useBottomSheetFetchMonthsAndDays} from './useBottomSheetFetchMonthsAndDays'
import {useBottomSheetFetchTrip} from './useBottomSheetFetchTrip'

/** Exists while the sheet is open, and loads what it shows. */
export function TripsBottomSheetContent() {
  const theme = useTheme()
  const context = useTripsBottomSheetContext()
  const {hasFailed, retry} = useBottomSheetFetchMonthsAndDays({context})
  useBottomSheetFetchTrip({context})
  useBottomSheetFetchGeoZones({context})
  useFetchAccountOnBottomSheetFocused(context)
  useSelectionInStep(context)
  return (
    <View style={[styles.surface, {backgroundColor: theme['surface/bottom-sheet']}]}>
      <View style={styles.column}>
        <TripsHeader />
        <TripsListView hasFailed={hasFailed} onRetry={retry} />
      </View>
    </View>
  )
}

/** The tags of trips belong to the account. */
function useFetchAccountOnBottomSheetFocused({isFocused}: BottomSheet) {
  const dispatch = useDispatch()
  const isInFront = useSharedState(isFocused)
  // The app's state is read at the moment of focus and not subscribed to, so a return to the
  // foreground does not by itself run this again.
  useEffect(() => {
    if (isInFront && appState.current() === 'active') dispatch(fetchAccount())
  }, [dispatch, isInFront])
}

function useSelectionInStep({name}: BottomSheet) {
  const {updateProps} = useGlobalNavigationPropsActions()
  const vehicleId = useSelectedVehicleId()
  const openingDayId = useSelector((state: RootState) =>
    vehicleId ? state.tripDays.initialValues[vehicleId]?.dayId : undefined,
  )
  // The day is written under the sheet's name, and again whenever another vehicle brings a
  // different one. While no opening day is known, the dayId from before stays.
  useEffect(() => {
    if (openingDayId) updateProps(name, {dayId: openingDayId})
  }, [name, openingDayId, updateProps])

  const hasTrip = useSelectedTripId() !== undefined
  const isUnselectedTripMode = useIsUnselectedTripMode()
  // A selected trip ends the mode without one. The flag is written to two records, the sheet's and
  // that of VehiclesScreen; clearing just one would leave them in disagreement. Once the flag
  // reads false, the effect returns early.
  useEffect(() => {
    if (!hasTrip || !isUnselectedTripMode) return
    updateProps(name, {isUnselectedTripMode: false})
    updateProps('VehiclesScreen', {isUnselectedTripMode: false})
  }, [hasTrip, isUnselectedTripMode, name, updateProps])
}

/**
 * The surface hides its overflow because the rounded top corners would otherwise not cut off the
 * content.
 */
const styles = StyleSheet.create({
  // Lines that are much longer are hard to follow.
  column: {flex: 1, alignSelf: 'center', width: '100%', maxWidth: 640},
  surface: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: BOTTOM_SHEET_BORDER_RADIUS,
    borderTopRightRadius: BOTTOM_SHEET_BORDER_RADIUS,
  },
})
