import {StyleSheet, View} from 'react-native'

import {SkeletonView} from '@/components/Loading/SkeletonView'
import {useSharedState} from '@/components/Motion/useSharedState'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {useEachMinute} from '@/platform/clock/useEachMinute'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

import {COMMUNICATION_STATUS_BUTTON_HEIGHT} from '../../heights'
import {VehicleStatusMarker} from '../../markers/VehicleStatusMarker/VehicleStatusMarker'
import {useMapVehicleId} from '../../selection'
import {useVehicleSwitcherCardsContext} from '../VehicleSwitcherCardsContext'
import {type VehicleStatus, vehicleStatus} from './vehicleStatus'

interface CommunicationStatusButtonProps {
  vehicleId: string
  onPress: (state: VehicleStatus['state']) => void
}

/** The status bar over a vehicle's card: whether it is driving or parked, where, and since when. */
export function CommunicationStatusButton({vehicleId, onPress}: CommunicationStatusButtonProps) {
  const theme = useTheme()
  useEachMinute()
  const vehicle = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId}))
  const isSelected = useMapVehicleId() === vehicleId
  const status = vehicle && vehicleStatus(vehicle)
  if (!status) return null

  const {state, title, time, hint} = status
  return (
    <BorderlessButton
      onPress={() => onPress(state)}
      style={[
        styles.bar,
        {
          backgroundColor: theme['surface/status'],
          borderColor: theme.deviceStatusBarBorder,
          shadowColor: theme['generic/black'],
        },
      ]}
    >
      <View style={styles.marker}>
        {/* Rings of hidden cards would cost time too. */}
        <VehicleStatusMarker vehicleId={vehicleId} pulsate={isSelected} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
          {time && <Text style={styles.time}> • {time}</Text>}
        </Text>
        <Detail status={status} />
      </View>
      {hint && (
        <View style={styles.hint}>
          <Text style={styles.hintText}>{hint}</Text>
          <Icon name="information" size={15} color={theme['text/body']} />
        </View>
      )}
    </BorderlessButton>
  )
}

/** While the address is being looked up, the known one may belong to an earlier place. */
function Detail({status: {state, detail, isDetailLink}}: {status: VehicleStatus}) {
  const theme = useTheme()
  const {animatedFetchVehicleIsLoading} = useVehicleSwitcherCardsContext()
  const isLoading = useSharedState(animatedFetchVehicleIsLoading)
  if (state === 'parked' && isLoading) {
    return (
      <View style={styles.detailBox}>
        <SkeletonView style={styles.skeleton} />
      </View>
    )
  }
  return (
    <View style={styles.detailBox}>
      <Text
        numberOfLines={1}
        style={[styles.detail, {color: theme[isDetailLink ? 'text/interactive' : 'text/body']}]}
      >
        {detail}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: COMMUNICATION_STATUS_BUTTON_HEIGHT,
    paddingLeft: 4,
    paddingRight: 14,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 10,
    borderCurve: 'continuous',
    shadowOffset: {width: 0, height: 3},
    shadowOpacity: 0.1,
    shadowRadius: 5,
    elevation: 2,
  },
  // Leaves room for the ring around a driving vehicle, which is 13 points wide.
  marker: {marginLeft: 10, marginRight: 16},
  texts: {flex: 1},
  title: {fontFamily: 'HelveticaNowText-Bold', fontSize: 13},
  time: {fontSize: 11},
  detailBox: {minHeight: 16, justifyContent: 'center'},
  detail: {fontSize: 11},
  skeleton: {width: '85%'},
  hint: {flexDirection: 'row', alignItems: 'center', gap: 5, marginLeft: 10},
  hintText: {fontSize: 11},
})
