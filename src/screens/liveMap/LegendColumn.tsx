import {StyleSheet, View} from 'react-native'
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated'
import {useSelector} from 'react-redux'

import type {BottomSheet} from '@/components/Sheet/bottomSheet.types'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import type {RootState} from '@/state/rootReducer'

import {useVehicleSwitcherCardsContext} from './cards/VehicleSwitcherCardsContext'
import {VEHICLES_MAP_BUTTON_PADDING} from './map/mapConstants'
import {TripMapViewLegend, WeatherAlertsButton} from './places'
import {useMapTrip, useMapTripId} from './selection'
import {useLockedAnimatedValueOnBottomSheetSnapPointsChanging} from './sheets/useLockedAnimatedValueOnBottomSheetSnapPointsChanging'
import {useTripBottomSheetContext, useTripsBottomSheetContext} from './trips/tripSheets'

/** What explains the map, below the left end of the top bar. */
export function LegendColumn() {
  const {screenTopOffset} = useNavigationConstants()
  const showsWeather = useSelector(({megaMap}: RootState) => megaMap.shouldShowWeatherAlerts)
  const hasTrip = useMapTripId() !== undefined
  const isTripInProgress = useMapTrip()?.inProgress === true
  const makeRoom = useMakingRoomForTrips()
  const place = [styles.column, {top: screenTopOffset + 15}]
  if (!hasTrip) return <View style={place}>{showsWeather && <WeatherAlertsButton />}</View>
  return (
    <Animated.View style={[place, makeRoom]}>
      {showsWeather && isTripInProgress && <WeatherAlertsButton />}
      <TripMapViewLegend />
    </Animated.View>
  )
}

/** A rising sheet of trips covers the column, or pushes it aside where both have room. */
function useMakingRoomForTrips() {
  const hasRoomForBoth = useAvailableLayoutColumns() === 2
  const {cardWidth, twoColumnLayoutHorizontalSheetInset} = useVehicleSwitcherCardsContext()
  const sheetWidth = cardWidth + twoColumnLayoutHorizontalSheetInset
  const tripsSheet = useTripsBottomSheetContext()
  const tripSheet = useTripBottomSheetContext()
  const besideTrips = useOpacityAbove(tripsSheet)
  const besideTrip = useOpacityAbove(tripSheet)

  return useAnimatedStyle(() => {
    const isTripOnTop = tripSheet.isLastInAnimatedStack.get()
    if (hasRoomForBoth) {
      const {animatedSnapPosition, snapPoints} = isTripOnTop ? tripSheet : tripsSheet
      const translateX = shiftBeside(animatedSnapPosition.get(), snapPoints.get(), sheetWidth)
      return {opacity: 1, transform: [{translateX}]}
    }
    const areTripsOnTop = tripsSheet.isLastInAnimatedStack.get()
    const opacity = areTripsOnTop ? besideTrips.get() : isTripOnTop ? besideTrip.get() : 0
    return {opacity, transform: [{translateX: 0}]}
  })
}

function useOpacityAbove(sheet: BottomSheet) {
  const opacity = useDerivedValue(() =>
    opacityAbove(sheet.animatedSnapPosition.get(), sheet.snapPoints.get()),
  )
  return useLockedAnimatedValueOnBottomSheetSnapPointsChanging(sheet, opacity)
}

export function opacityAbove(height: number, [, middle = 0]: readonly number[]) {
  'worklet'
  return interpolate(height, [middle, middle + 50], [1, 0], Extrapolation.CLAMP)
}

/** The column is out of the way well before the sheet gets there. */
export function shiftBeside(height: number, [low = 0, top = 0]: readonly number[], width: number) {
  'worklet'
  return interpolate(height, [low, top - 170], [0, width], Extrapolation.CLAMP)
}

const styles = StyleSheet.create({
  column: {position: 'absolute', left: VEHICLES_MAP_BUTTON_PADDING, pointerEvents: 'box-none'},
})
