import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {AddressBulletPointView} from '@/components/Address/AddressBulletPointView'
import {useTheme} from '@/themes/useTheme'

import {VehicleStatusMarker} from '../../markers/VehicleStatusMarker/VehicleStatusMarker'
import {useSheetVehicleId} from '../../selection'
import {DrivingAddress, TripAddress} from '../TripAddress'
import {useTripFacts} from '../tripOfSheet'

/** The start and end address. */
export function BannerAddresses() {
  const theme = useTheme()
  const vehicleId = useSheetVehicleId()
  const {start, end, isInProgress} = useTripFacts()
  return (
    <View>
      <View style={[styles.road, {backgroundColor: theme['border/primary']}]} />
      <Row
        mark={
          <AddressBulletPointView size={10} color={theme['generic/green']} hollow={isInProgress} />
        }
      >
        <TripAddress title="Start Location" place={start} hitSlop={ADDRESS_MARGIN} />
      </Row>
      {isInProgress && vehicleId ? (
        <Row mark={<VehicleStatusMarker vehicleId={vehicleId} size={10} pulsate={false} />}>
          <DrivingAddress />
        </Row>
      ) : (
        <Row mark={<AddressBulletPointView size={10} color={theme['generic/red']} />}>
          <TripAddress title="End Location" place={end} hitSlop={ADDRESS_MARGIN} />
        </Row>
      )}
    </View>
  )
}

const Row = ({children, mark}: {children: ReactNode; mark: ReactNode}) => (
  <View style={styles.row}>
    <View style={styles.mark}>{mark}</View>
    <View style={styles.address}>{children}</View>
  </View>
)

const ROW_HEIGHT = 28
/** In points: the other address lies next to it. */
const ADDRESS_MARGIN = 6
const MARK_WIDTH = 14

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', height: ROW_HEIGHT, gap: 8},
  mark: {width: MARK_WIDTH, alignItems: 'center'},
  address: {flex: 1},
  // The line between the two marks.
  road: {
    position: 'absolute',
    top: ROW_HEIGHT / 2 + 8,
    left: (MARK_WIDTH - 1) / 2,
    width: 1,
    height: ROW_HEIGHT - 16,
  },
})
