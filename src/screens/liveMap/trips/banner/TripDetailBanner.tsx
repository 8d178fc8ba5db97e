import {StyleSheet, View, type ViewStyle} from 'react-native'
import Animated, {
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated'
import {useDispatch} from 'react-redux'

import {column} from '@/components/Layout/column'
import {SkeletonView} from '@/components/Loading/SkeletonView'
import {BorderlessButton, type PressableProps} from '@/components/Pressable/BorderlessButton'
import {RectButton} from '@/components/Pressable/RectButton'
import {SNAP} from '@/components/Sheet/snapping'
import {Text} from '@/components/Text/Text'
import {useAvailableLayoutColumns} from '@/components/Window/useAvailableLayoutColumns'
import {outOfReach} from '@/platform/accessibility/outOfReach'
import {playHaptic} from '@/platform/haptics/haptics'
import type {RootState} from '@/state/rootReducer'
import {
  setTripDetailBannerToggleState,
  TOGGLE_STATES,
} from '@/state/tripDetailBannerToggleState/actions'
import {useSelector} from '@/state/useSelector'
import {COMMUNICATION_STATUSES} from '@/state/vehicles/vehicle'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {showHelpWithUpdates} from '../../cards/VehicleCard/openFromCard'
import {
  COLLAPSED_FLOATING_CARD_HEIGHT,
  EXPANDED_ADDRESS_CONTAINER_HEIGHT,
  EXPANDED_FLOATING_CARD_HEIGHT,
  FLOATING_CARD_BOTTOM_MARGIN,
} from '../../heights'
import {VEHICLES_MAP_BUTTON_PADDING} from '../../map/sizes'
import {useSheetTripId, useSheetVehicle} from '../../selection'
import {ToggleableViewMoreChevronSvg} from '../../ToggleableViewMoreChevronSvg'
import {useTripOpener} from '../tripActions'
import {useTripFacts} from '../tripOfSheet'
import {TRIP_GONE, type TripFailure} from '../useLoadTrip'
import {BannerAddresses} from './BannerAddresses'
import {BannerFigures} from './BannerFigures'
import {useIsNarrow} from './useIsNarrow'

interface TripDetailBannerProps {
  /** Set when the map lacks the route of the trip. Its figures may be known from the list. */
  failure: TripFailure | null
  retry: () => void
}

/** Shows the selected trip above the trips sheet. A press unfolds the addresses; the sheet uses the same state,
 * and makes room by itself. */
export function TripDetailBanner({failure, retry}: TripDetailBannerProps) {
  const theme = useTheme()
  const dispatch = useDispatch()
  const isOneColumn = useAvailableLayoutColumns() === 1
  const sides = {paddingHorizontal: useIsNarrow() ? 10 : 15}
  const isKnown = useTripFacts().startedAt !== undefined
  const isExpanded = useSelector(
    ({tripDetailBannerToggleState}: RootState) =>
      tripDetailBannerToggleState.data === TOGGLE_STATES.expanded,
  )
  const openness = useDerivedValue<number>(() => withTiming(isExpanded ? 1 : 0, SNAP))
  const cardStyle = useAnimatedStyle(() => ({
    height: interpolate(
      openness.get(),
      [0, 1],
      [COLLAPSED_FLOATING_CARD_HEIGHT, EXPANDED_FLOATING_CARD_HEIGHT],
    ),
  }))
  // Visible once there is almost enough room.
  const addressesStyle = useAnimatedStyle(() => ({opacity: openness.get() > 0.75 ? 1 : 0}))
  const toggle = () => {
    playHaptic('light')
    dispatch(
      setTripDetailBannerToggleState(isExpanded ? TOGGLE_STATES.collapsed : TOGGLE_STATES.expanded),
    )
  }

  const retryButton = failure === 'notLoaded' && (
    <BannerButton onPress={retry} style={sides}>
      TRY AGAIN
    </BannerButton>
  )

  return (
    <View
      style={[styles.place, {paddingHorizontal: isOneColumn ? VEHICLES_MAP_BUTTON_PADDING : 0}]}
    >
      <Animated.View
        style={[
          styles.card,
          {
            backgroundColor: theme['surface/status'],
            borderColor: theme.deviceStatusBarBorder,
          },
          cardStyle,
        ]}
      >
        {isKnown ? (
          <>
            <View style={styles.top}>
              <RectButton
                aria-expanded={isExpanded}
                onPress={toggle}
                style={[styles.figures, sides]}
              >
                <BannerFigures />
              </RectButton>
              <View style={[styles.divider, {backgroundColor: theme['border/primary']}]} />
              {retryButton || <ViewButton style={sides} />}
              <View style={styles.chevron}>
                <ToggleableViewMoreChevronSvg animatedState={openness} />
              </View>
            </View>
            <Animated.View
              {...(!isExpanded && outOfReach)}
              style={[
                styles.addresses,
                sides,
                {borderColor: theme['border/primary']},
                addressesStyle,
              ]}
            >
              <BannerAddresses />
            </Animated.View>
          </>
        ) : failure ? (
          <View style={styles.failure}>
            <Text style={[styles.failureText, sides]}>
              {failure === 'deleted' ? TRIP_GONE : 'The trip could not be loaded.'}
            </Text>
            {retryButton}
          </View>
        ) : (
          <SkeletonView style={styles.skeleton} />
        )}
      </Animated.View>
    </View>
  )
}

/** Opens the trip, or first explains why there are no recent updates. */
function ViewButton({style}: {style: ViewStyle}) {
  const openTrip = useTripOpener()
  const {isInProgress} = useTripFacts()
  const vehicle = useSheetVehicle()
  const tripId = useSheetTripId()
  const view = () => {
    const status = isInProgress && vehicle?.communicationStatus
    if (vehicle && status && status !== COMMUNICATION_STATUSES.onSchedule) {
      showHelpWithUpdates(status, {vehicleId: vehicle.id, displayName: vehicle.displayName})
    } else if (tripId) openTrip(tripId)
  }
  return (
    <BannerButton aria-label="View the trip" onPress={view} style={style}>
      VIEW
    </BannerButton>
  )
}

function BannerButton({children, style, ...props}: PressableProps) {
  const theme = useTheme()
  return (
    <BorderlessButton {...props} style={[styles.button, style]}>
      <Text
        allowFontScaling={false}
        style={{color: theme['text/interactive'], fontFamily: fonts.helveticaNowBold, fontSize: 12}}
      >
        {children}
      </Text>
    </BorderlessButton>
  )
}

const styles = StyleSheet.create({
  // As wide as the list below.
  place: {
    ...column,
    marginBottom: FLOATING_CARD_BOTTOM_MARGIN,
  },
  card: {
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 10,
    borderCurve: 'continuous',
    boxShadow: '0 3px 5px #0000001a',
  },
  top: {flexDirection: 'row', height: COLLAPSED_FLOATING_CARD_HEIGHT},
  figures: {flex: 1, justifyContent: 'center', paddingBottom: 8},
  divider: {width: 1},
  button: {justifyContent: 'center'},
  chevron: {
    position: 'absolute',
    right: 0,
    bottom: 4,
    left: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  addresses: {
    height: EXPANDED_ADDRESS_CONTAINER_HEIGHT,
    justifyContent: 'center',
    borderTopWidth: 1,
  },
  failure: {flexDirection: 'row', height: '100%'},
  failureText: {flex: 1, alignSelf: 'center'},
  skeleton: {height: '100%', borderRadius: 0},
})
