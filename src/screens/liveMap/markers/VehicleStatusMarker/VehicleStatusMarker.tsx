import type {ComponentProps} from 'react'
import {StyleSheet, View} from 'react-native'
import {useReducedMotion} from 'react-native-reanimated'

import {
  CIRCLE_MARKER_BORDER_WIDTH,
  CIRCLE_MARKER_DEFAULT_SIZE,
} from '@/components/CircleMarker/size'
import {useMarkerDrawing} from '@/components/Map/markerDrawing'
import {Icon} from '@/icons/Icon'
import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {COMMUNICATION_STATUSES} from '@/state/vehicles/vehicle'
import {useTheme} from '@/themes/useTheme'

import {HeadingArrow, TURNING_TIME} from './HeadingArrow'
import {PulsatingCircle, SpinningCircle} from './rings'

interface VehicleStatusMarkerProps extends ComponentProps<typeof View> {
  vehicleId: string
  /** The diameter in points, without the rim. */
  size?: number
  shadowEnabled?: boolean
  /** Animates a ring while the vehicle reports on time. */
  pulsate?: boolean
}

/** The status of a vehicle: parked, driving, or driving without recent reports. */
export function VehicleStatusMarker({
  pulsate = true,
  shadowEnabled = true,
  size = CIRCLE_MARKER_DEFAULT_SIZE,
  style,
  vehicleId,
  ...props
}: VehicleStatusMarkerProps) {
  const theme = useTheme()
  const vehicle = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId}))
  useMarkerDrawing(vehicle, TURNING_TIME)
  const {communicationStatus, heading, isRunning} = vehicle ?? {}
  const isOnSchedule = communicationStatus === COMMUNICATION_STATUSES.onSchedule
  const isLate = isRunning && communicationStatus && !isOnSchedule
  const color = isRunning ? (isOnSchedule ? 'generic/green' : 'generic/grey') : 'generic/blue'

  const outerSize = size + 2 * CIRCLE_MARKER_BORDER_WIDTH
  return (
    <View
      {...props}
      style={[
        styles.centred,
        round(outerSize),
        {backgroundColor: theme['generic/black']},
        shadowEnabled && [styles.shadow, {shadowColor: theme['generic/black']}],
        style,
      ]}
    >
      {isOnSchedule && (
        <Ring size={outerSize} pulsate={pulsate} isBesideText={size < CIRCLE_MARKER_DEFAULT_SIZE} />
      )}
      <View
        style={[
          styles.centred,
          round(outerSize),
          styles.rim,
          {backgroundColor: theme['generic/light-dark'], borderColor: theme.deviceStatusBarBorder},
        ]}
      >
        <View style={[styles.centred, round(size), {backgroundColor: theme[color]}]}>
          {isLate ? (
            size > 10 && <Icon name="late" color={theme['generic/white']} />
          ) : (
            <HeadingArrow heading={heading} size={size} />
          )}
        </View>
      </View>
    </View>
  )
}

interface RingProps extends ComponentProps<typeof PulsatingCircle> {
  pulsate: boolean
}

/** Below the disc, so that only the outer part is visible. Below another screen it would keep the phone drawing for
 * nothing. */
function Ring({isBesideText, pulsate, size}: RingProps) {
  const isWaiting = useSelector(
    ({vehicles}: RootState) => vehicles.selectedVehicleLocationUpdateLoading,
  )
  const isStill = useReducedMotion()
  const isCovered = !useIsScreenFocused()
  if (isCovered) return null
  if (isWaiting) return <SpinningCircle size={size * 1.275} />
  return pulsate && !isStill && <PulsatingCircle size={size} isBesideText={isBesideText} />
}

const round = (size: number) => ({width: size, height: size, borderRadius: size / 2})

const styles = StyleSheet.create({
  centred: {alignItems: 'center', justifyContent: 'center'},
  rim: {borderWidth: StyleSheet.hairlineWidth},
  shadow: {shadowOffset: {width: 0, height: 1}, shadowOpacity: 0.15, shadowRadius: 2},
})
