/*
 * Assembles a vehicle's card from its rows, with the status bar above and the sheet's handle on
 * top. A button covering the whole card lies at the bottom of the stack, and the rows let presses
 * through wherever they have no control. What a press does depends on the moment: the card looks
 * at the sheet's height, the status bar at the state it reports. While the device is provisioning,
 * only the identity row and the covering button remain.
 */
import {isEqual, pick} from 'es-toolkit'
import {type ComponentProps, memo} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated from 'react-native-reanimated'

import {BOTTOM_SHEET_BORDER_RADIUS} from '@/components/Sheet/borderRadius'
import {DefaultHandleComponent} from '@/components/Sheet/DefaultHandleComponent'
import {Pressable} from '@/platform/presses/Pressable'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {COMMUNICATION_STATUSES} from '@/state/vehicles/vehicle'
import {useTheme} from '@/themes/useTheme'

import {
  COMMUNICATION_STATUS_BUTTON_BOTTOM_MARGIN,
  COMMUNICATION_STATUS_BUTTON_HEIGHT,
} from '../../heights'
import {CommunicationStatusButton} from '../CommunicationStatusButton/CommunicationStatusButton'
import type {VehicleStatus} from '../CommunicationStatusButton/vehicleStatus'
import {useVehicleSwitcherCardsBottomSheetContext} from '../cardsSheet'
import {useTripsPresenter} from '../useTripsPresenter'
import {useVehicleSwitcherCardsContext} from '../VehicleSwitcherCardsContext'
import {IdentityRow} from './IdentityRow'
import {LinksRow} from './LinksRow'
import {openInsteadOfMap, showAddress, showHelpWithUpdates} from './openFromCard'
import {StatsRow} from './StatsRow'

/** In points: up to the status bar above the card and the vehicle's name below, which opens the vehicle. */
const AROUND_HANDLE = {top: 12, bottom: 11}

type AnimatedStyle = ComponentProps<typeof Animated.View>['style']

interface VehicleCardProps {
  vehicleId: string
  /**
   * Both styles are optional and come from SwitcherCard: this one moves the status bar while the
   * strip scrolls, the next fades the stats and links as the sheet is lowered.
   */
  animatedCommunicationStatusButtonStyle?: AnimatedStyle
  animatedBodyAndFooterContentStyle?: AnimatedStyle
}

/** The card of a vehicle, with its status bar above. */
export const VehicleCard = memo(function VehicleCard({
  vehicleId,
  animatedCommunicationStatusButtonStyle,
  animatedBodyAndFooterContentStyle,
}: VehicleCardProps) {
  const theme = useTheme()
  const {cardBottomMargin, cardHorizontalMargin, cardWidth} = useVehicleSwitcherCardsContext()
  // selectIdentity returns a new object on each call, so the comparison has to look at the
  // content. Changes to other fields of the vehicle then do not render the card.
  const vehicle = useSelector((state: RootState) => selectIdentity(state, vehicleId), isEqual)
  const openVehicle = useVehicleOpener(vehicleId)
  // Hooks must run in the same order on each render, so this one comes before the check for a
  // missing vehicle and needs a fallback for the name. The fallback is never passed on by a press,
  // since nothing is drawn then.
  const showStatus = useStatusPresenter(vehicleId, vehicle?.displayName ?? '')
  if (!vehicle) return null

  const {displayName, deviceIsProvisioning} = vehicle
  // The space around the bar and the card belongs to them, so that drags there do not move the map.
  const sides = {paddingHorizontal: cardHorizontalMargin}
  return (
    <View style={styles.column}>
      {!deviceIsProvisioning && (
        <Animated.View style={[styles.status, sides, animatedCommunicationStatusButtonStyle]}>
          <CommunicationStatusButton vehicleId={vehicleId} onPress={showStatus} />
        </Animated.View>
      )}
      <View style={[sides, {paddingBottom: cardBottomMargin}]}>
        <View style={[styles.card, {width: cardWidth, backgroundColor: theme['surface/card-map']}]}>
          {/* Drawn below the other controls and not around them, because a button must not contain buttons. */}
          <Pressable
            role="button"
            aria-label={displayName}
            onPress={openVehicle}
            // VoiceOver would tap the middle, where another control lies.
            onAccessibilityTap={openVehicle}
            style={({pressed}) => [
              StyleSheet.absoluteFill,
              pressed && {backgroundColor: theme['button/card-map']},
            ]}
          />
          <IdentityRow vehicleId={vehicleId} {...vehicle} />
          {!deviceIsProvisioning && (
            <Animated.View pointerEvents="box-none" style={animatedBodyAndFooterContentStyle}>
              <StatsRow vehicleId={vehicleId} />
              <LinksRow vehicleId={vehicleId} />
            </Animated.View>
          )}
        </View>
        {!deviceIsProvisioning && (
          <View style={styles.handle}>
            <DefaultHandleComponent hitSlop={AROUND_HANDLE} />
          </View>
        )}
      </View>
    </View>
  )
})

/**
 * Limited to the fields this card and IdentityRow use; a field needed later has to be added to the
 * list. A missing vehicle is passed on as it is.
 */
function selectIdentity(state: RootState, vehicleId: string) {
  const vehicle = getVehicleByVehicleId(state, {vehicleId})
  return vehicle && pick(vehicle, ['displayName', 'year', 'make', 'model', 'deviceIsProvisioning'])
}

/** A press on a lowered card raises it again. */
function useVehicleOpener(vehicleId: string) {
  // This index belongs to the sheet and not to the strip: 0 is its lowest position.
  const {animatedIndex, expand} = useVehicleSwitcherCardsBottomSheetContext()
  return () => {
    // Read at the time of the press, as a shared value does not render the component when it
    // changes. It is rounded because the sheet may be moving: 0.4 still counts as lowered and
    // raises the card, 0.6 opens the vehicle.
    if (Math.round(animatedIndex.get()) === 0) expand()
    else openInsteadOfMap('VehicleScreen', {vehicleId})
  }
}

/**
 * Selects what a press on the status bar shows: the address of a parked vehicle, the trips of one
 * that is on schedule, and help for the remaining states. The help also gets the state and the
 * name.
 */
function useStatusPresenter(vehicleId: string, displayName: string) {
  const presentTrips = useTripsPresenter()
  return (state: VehicleStatus['state']) => {
    if (state === 'parked') showAddress(vehicleId)
    else if (state === COMMUNICATION_STATUSES.onSchedule) presentTrips(vehicleId)
    else showHelpWithUpdates(state, {vehicleId, displayName})
  }
}

/**
 * The column grows to the available height and keeps its content at the bottom, while presses
 * above it pass through. The handle is a sibling after the card and not a child, so it is drawn
 * over the card and not clipped by its hidden overflow. Its strip spans the full width but takes
 * no presses itself, which leaves those beside the handle to the card.
 */
const styles = StyleSheet.create({
  column: {flexGrow: 1, justifyContent: 'flex-end', pointerEvents: 'box-none'},
  status: {
    height: COMMUNICATION_STATUS_BUTTON_HEIGHT + COMMUNICATION_STATUS_BUTTON_BOTTOM_MARGIN,
  },
  card: {borderRadius: BOTTOM_SHEET_BORDER_RADIUS, borderCurve: 'continuous', overflow: 'hidden'},
  handle: {position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none'},
})
