import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated'

import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {useVehicleSwitcherCardsContext} from './cards/VehicleSwitcherCardsContext'
import {FadingView, useOpacityBelowTrips} from './controls/FadingView'
import {useTopOfControls} from './controls/useTopOfControls'
import {WeatherAlertsButton} from './controls/WeatherAlertsButton'
import {useLaterParts} from './later/useLaterParts'
import {VEHICLES_MAP_BUTTON_PADDING} from './map/sizes'
import {useMapTrip, useMapTripId} from './selection'
import {useTripDetailsSheet, useTripTimelineSheet} from './trips/tripSheets'

/** The legends of the map, below the left end of the top bar. */
export function LegendColumn() {
  const top = useTopOfControls()
  const showsWeather = useSelector(({megaMap}: RootState) => megaMap.shouldShowWeatherAlerts)
  const hasTrip = useMapTripId() !== undefined
  const place = [styles.column, {top}]
  if (!hasTrip) return <View style={place}>{showsWeather && <WeatherAlertsButton />}</View>
  return <TripColumn place={place} showsWeather={showsWeather === true} />
}

interface TripColumnProps {
  place: StyleProp<ViewStyle>
  showsWeather: boolean
}

function TripColumn({place, showsWeather}: TripColumnProps) {
  const isTripInProgress = useMapTrip()?.inProgress === true
  const {opacity, shift} = useMakingRoomForTrips()
  const {parts} = useLaterParts()
  return (
    <Animated.View style={[place, shift]}>
      <FadingView animatedOpacity={opacity}>
        {showsWeather && isTripInProgress && <WeatherAlertsButton />}
        {parts && <parts.TripMapViewLegend />}
      </FadingView>
    </Animated.View>
  )
}

/** A rising trips sheet covers the column, or pushes it aside where there is room for both. */
function useMakingRoomForTrips() {
  const hasRoomForBoth = useAvailableLayoutColumns() === 2
  const {columnWidth} = useVehicleSwitcherCardsContext()
  const tripsSheet = useTripTimelineSheet()
  const tripSheet = useTripDetailsSheet()
  const opacityBelowTrips = useOpacityBelowTrips()
  const opacity = useDerivedValue(() => (hasRoomForBoth ? 1 : opacityBelowTrips.get()))
  const shift = useAnimatedStyle(() => {
    const {animatedSnapPosition, snapPoints} = tripSheet.isOnTop.get() ? tripSheet : tripsSheet
    const translateX = hasRoomForBoth
      ? shiftBeside(animatedSnapPosition.get(), snapPoints.get(), columnWidth)
      : 0
    return {transform: [{translateX}]}
  })
  return {opacity, shift}
}

/** How far the column is moved aside. It is out of the way well before the sheet gets there. */
export function shiftBeside(height: number, [low = 0, top = 0]: readonly number[], width: number) {
  'worklet'
  // In a low window, the sheet hardly moves that far.
  const end = Math.max(top - 170, (low + top) / 2)
  return interpolate(height, [low, end], [0, width], Extrapolation.CLAMP)
}

const styles = StyleSheet.create({
  column: {position: 'absolute', left: VEHICLES_MAP_BUTTON_PADDING, pointerEvents: 'box-none'},
})
