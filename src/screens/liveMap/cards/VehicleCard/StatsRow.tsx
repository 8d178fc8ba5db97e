/*
 * Fills the middle row of a card with one Stat for each part, or with a panel or spinner when
 * there are no stats to show. selectVehicleStats joins the vehicle with its device health and
 * hands both to vehicleStats, whose result is either a list or a word for the reason. StatsRow
 * branches on that word first, so only a list reaches the map at the end. The row has the same
 * height in all cases.
 */
import {isEqual} from 'es-toolkit'
import {StyleSheet, View} from 'react-native'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useVehicleRole} from '@/state/vehicleRoles/useVehicleRole'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import {useVehicleSwitcherCardsContext} from '../VehicleSwitcherCardsContext'
import {CardPanel} from './CardPanel'
import {openOverMap} from './openFromCard'
import {Stat} from './Stat'
import {type VehicleCardStats, type VehicleStat, vehicleStats} from './vehicleStats'

/**
 * The satisfies clause demands a screen for each part, and as const keeps the exact screen names
 * that openOverMap is given.
 */
const screens = {
  fuel: 'FuelStatusScreen',
  battery: 'BatteryStatusScreen',
  engine: 'MILScreen',
  device: 'DeviceScreen',
} as const satisfies Record<VehicleStat['part'], string>

/** The states of the vehicle's parts, or why they are unknown. */
export function StatsRow({vehicleId}: {vehicleId: string}) {
  const {cardStatsRowHeight, cardStatsRowMarginBottom} = useVehicleSwitcherCardsContext()
  // Compared by content, because the selector can build a new list on each call and a comparison
  // by reference would then render the row after unrelated changes of the state.
  const stats = useSelector((state: RootState) => selectVehicleStats(state, vehicleId), isEqual)
  return (
    <View
      style={[styles.row, {height: cardStatsRowHeight, marginBottom: cardStatsRowMarginBottom}]}
    >
      {stats === 'noDevice' ? (
        <NoDevicePanel vehicleId={vehicleId} />
      ) : stats === 'awaited' ? (
        <View style={styles.awaited}>
          <ActivityIndicator size="large" aria-label="Loading the vehicle" />
        </View>
      ) : stats === 'noPosition' ? (
        <CardPanel
          title="Limited Data Received"
          text="Drive some more to start seeing vehicle and trip location information."
        />
      ) : (
        stats.map(stat => (
          <Stat
            key={stat.part}
            stat={stat}
            onPress={() => openOverMap(screens[stat.part], {vehicleId})}
          />
        ))
      )}
    </View>
  )
}

/** Only users who may change the vehicle can add a device. */
function NoDevicePanel({vehicleId}: {vehicleId: string}) {
  // A component of its own, so the role is looked up only while this panel is shown. Every role
  // but 'viewer' gets the panel that can be pressed.
  return useVehicleRole(vehicleId) === 'viewer' ? (
    <CardPanel
      title="No Device Yet"
      text="You will see here how the vehicle is doing once it has a Quorvel device."
    />
  ) : (
    <CardPanel
      title="Get Started"
      text="To get started, we just need to link your Quorvel device to your account."
      onPress={() => openOverMap('AssociateImeiScreen', {vehicleId})}
    />
  )
}

function selectVehicleStats(state: RootState, vehicleId: string): VehicleCardStats {
  const vehicle = getVehicleByVehicleId(state, {vehicleId})
  // A vehicle that is no longer in the state gives an empty list and so an empty row. Until the
  // device health has loaded, vehicleStats receives undefined for it.
  return vehicle ? vehicleStats(vehicle, state.deviceHealth.data?.[vehicle.imei ?? '']) : []
}

/**
 * Gaps between the stats let presses through to the card's own button.
 */
const styles = StyleSheet.create({
  awaited: {flex: 1, alignItems: 'center'},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 10,
    pointerEvents: 'box-none',
  },
})
