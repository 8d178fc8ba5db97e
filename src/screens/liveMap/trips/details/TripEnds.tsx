import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {AddressBulletPointView} from '@/components/Address/AddressBulletPointView'
import {Text} from '@/components/Text/Text'
import {formatDate} from '@/platform/dates/dates'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {VehicleStatusMarker} from '../../markers/VehicleStatusMarker/VehicleStatusMarker'
import {useSheetTrip, useSheetVehicle, useSheetVehicleId} from '../../selection'
import {DrivingAddress, TripAddress} from '../TripAddress'
import {useTripFacts} from '../tripOfSheet'
import {readOdometer} from './readOdometer'

/** The times, addresses and odometer readings at the start and the end of the trip. */
export function TripEnds() {
  const theme = useTheme()
  const vehicleId = useSheetVehicleId()
  const {start, end, startedAt, endedAt, isInProgress, utcOffset} = useTripFacts()
  const odometer = useOdometer()
  const timeOf = (moment: string | undefined) =>
    moment === undefined ? '' : formatDate(moment, 'time', utcOffset)
  return (
    <View style={styles.ends}>
      <End
        mark={<AddressBulletPointView color={theme['generic/green']} hollow={isInProgress} />}
        title={`Started at ${timeOf(startedAt)}`}
        figure={odometer?.start}
      >
        <TripAddress title="Start Location" place={start} />
      </End>
      {isInProgress && vehicleId ? (
        <End mark={<VehicleStatusMarker vehicleId={vehicleId} size={15} />} title="Driving">
          <DrivingAddress />
        </End>
      ) : (
        <End
          mark={<AddressBulletPointView color={theme['generic/red']} />}
          title={`Ended at ${timeOf(endedAt)}`}
          figure={odometer?.end}
        >
          <TripAddress title="End Location" place={end} />
        </End>
      )}
    </View>
  )
}

function useOdometer() {
  const units = usePreferredUnits()
  const trip = useSheetTrip()
  const vehicle = useSheetVehicle()
  return trip && readOdometer(trip, vehicle?.odometer, units)
}

interface EndProps {
  mark: ReactNode
  title: string
  figure?: string
  children: ReactNode
}

const End = ({children, figure, mark, title}: EndProps) => (
  <View style={styles.end}>
    <View style={styles.mark}>{mark}</View>
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1}>{figure}</Text>
      </View>
      {children}
    </View>
  </View>
)

const styles = StyleSheet.create({
  ends: {paddingHorizontal: 15, paddingBottom: 10, gap: 10},
  end: {flexDirection: 'row'},
  mark: {width: 25, height: 20, justifyContent: 'center'},
  texts: {flex: 1, gap: 3},
  line: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    minHeight: 20,
  },
  title: {flexShrink: 1, fontFamily: fonts.helveticaNowBold},
})
