import {useEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated'
import {useDispatch} from 'react-redux'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {Beside} from '@/components/Layout/Beside'
import {isPixelDifferenceWithinThreshold as isSame} from '@/components/Motion/pixelDifference'
import {useSharedState} from '@/components/Motion/useSharedState'
import {chosenState} from '@/components/Pressable/chosenState'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {Icon} from '@/icons/Icon'
import {setIsFullScreenButtonCalloutActive} from '@/state/map/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {useMapTrip, useMapTripId} from '../selection'
import {type LeadingSheet, useFollowedSheet, useLeadingSheet} from '../sheets/leadingSheet'
import {useTripDetailsSheet, useTripTimelineSheet} from '../trips/tripSheets'
import {MapButton} from './MapButton'
import {MapHint, type MapHintHandle} from './MapHint'

/** In points: a sheet this close to its lowest position leaves the map free. */
const NEARLY_LOW = 25

/** Lowers the trips sheet to show the map, and raises it again. */
export function FullMapButton() {
  const theme = useTheme()
  const sheet = useLeadingSheet()
  const isLow = useSharedState(
    useDerivedValue(() => {
      const {position, snapPoints} = sheet.get()
      return isSame(position, snapPoints[0] ?? 0, NEARLY_LOW)
    }),
  )
  const snap = useTripSheetSnap()
  const {forget, hint} = useHint()
  const isLoading = useIsTripLoading()
  const isOneColumn = useAvailableLayoutColumns() === 1
  return (
    <View style={styles.letThrough}>
      <MapButton
        aria-label="Show the full map"
        {...chosenState(isLow)}
        onPress={() => {
          forget()
          snap(isLow ? 1 : 0)
        }}
        style={{backgroundColor: theme['selectable/segmented-control/unselected']}}
      >
        {isLoading ? <ActivityIndicator color={theme['text/body-2']} /> : <TurningChevron />}
      </MapButton>
      <Beside
        side={isOneColumn ? 'left' : 'right'}
        style={[styles.hint, {alignItems: isOneColumn ? 'flex-end' : 'flex-start'}]}
      >
        <MapHint ref={hint} pointsTo={isOneColumn ? 'right' : 'left'} onPress={forget}>
          See full map. Try it!
        </MapHint>
      </Beside>
    </View>
  )
}

/** Points in the direction in which the sheet would move. Coloured while the sheet is low. */
function TurningChevron() {
  const theme = useTheme()
  const openness = useFollowedSheet(opennessOf)
  const turned = useAnimatedStyle(() => ({
    transform: [{rotate: `${180 * (1 - openness.get())}deg`}],
  }))
  const whenOpen = useAnimatedStyle(() => ({opacity: openness.get()}))
  const whenLow = useAnimatedStyle(() => ({opacity: 1 - openness.get()}))
  const groundOpacity = useFollowedSheet(groundOpacityOf)
  const ground = useAnimatedStyle(() => ({opacity: groundOpacity.get()}))
  return (
    <>
      <Animated.View
        style={[StyleSheet.absoluteFill, {backgroundColor: theme['generic/blue']}, ground]}
      />
      <Animated.View style={turned}>
        <Animated.View style={whenOpen}>
          <Icon name="chevronDown" color={theme['icon/trip-map/default']} />
        </Animated.View>
        <Animated.View style={[StyleSheet.absoluteFill, whenLow]}>
          <Icon name="chevronDown" color={theme['icon/trip-map/selected']} />
        </Animated.View>
      </Animated.View>
    </>
  )
}

const opennessOf = ({position, snapPoints: [low = 0, middle = 0]}: LeadingSheet) => {
  'worklet'
  return interpolate(position, [low, middle], [0, 1], Extrapolation.CLAMP)
}

const groundOpacityOf = ({position, snapPoints: [, middle = 0]}: LeadingSheet) => {
  'worklet'
  return interpolate(position, [middle - 15, middle], [1, 0], Extrapolation.CLAMP)
}

function useTripSheetSnap() {
  const sheets = [useTripDetailsSheet(), useTripTimelineSheet()]
  return (index: number) => sheets.find(({isOnTop}) => isOnTop.get())?.snapToIndex(index)
}

/** Shown once each time the trips are opened, until the user has pressed the button or the hint. */
function useHint() {
  const dispatch = useDispatch()
  const hint = useRef<MapHintHandle>(null)
  const hasBeenShown = useRef(false)
  const isWanted = useSelector(({map}: RootState) => map.isFullScreenButtonCalloutActive)
  const hasSummary = useMapTrip()?.summary !== undefined
  const sheet = useLeadingSheet()
  const isHalfOpen = useSharedState(
    useDerivedValue(() => {
      const {position, snapPoints} = sheet.get()
      return isSame(position, snapPoints[1] ?? 0)
    }),
  )
  useEffect(() => {
    if (!isWanted || !hasSummary || !isHalfOpen || hasBeenShown.current) return
    hasBeenShown.current = true
    hint.current?.show()
  }, [hasSummary, isHalfOpen, isWanted])

  const forget = () => {
    if (isWanted) dispatch(setIsFullScreenButtonCalloutActive(false))
    hint.current?.hide()
  }
  return {forget, hint}
}

/** A trip that could not be loaded is reported by an alert. */
function useIsTripLoading() {
  const tripId = useMapTripId()
  const trip = useMapTrip()
  const isExpected = tripId !== undefined && trip?.summary === undefined
  return useSelector(
    ({trips, vehicles}: RootState) =>
      isExpected && trips.loading.length + vehicles.loading.length > 0,
  )
}

const styles = StyleSheet.create({
  letThrough: {pointerEvents: 'box-none'},
  hint: {top: 0, bottom: 0, width: 150, justifyContent: 'center'},
})
