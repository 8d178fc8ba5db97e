import {StyleSheet, View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {BATTERY_STATUSES, type Vehicle} from '@/state/vehicles/vehicle'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {PartDisc} from './PartDisc'
import {VehicleStatInfo} from './VehicleStatInfo'

const colors = {normal: 'generic/green', low: 'generic/amber', critical: 'generic/red'} as const

const thresholds = [
  {volts: 12.6, status: BATTERY_STATUSES.normal},
  {volts: 12, status: BATTERY_STATUSES.low},
  {volts: 11.5, status: BATTERY_STATUSES.critical},
]

export function BatteryReading({vehicle}: {vehicle: Vehicle}) {
  const theme = useTheme()
  const {humanStatus, status} = vehicle.batteryInfo
  return (
    <View style={styles.reading}>
      <VehicleStatInfo
        Icon={<PartDisc icon="battery" color={colors[status]} />}
        title={humanStatus}
        subtitle={`Your battery is ${status}`}
      />
      <View style={[styles.divider, {backgroundColor: theme['border/primary']}]} />
      <View style={styles.explanation}>
        <Text style={styles.paragraph}>
          Fully charged automotive batteries should measure at 12.6 volts or above.
        </Text>
        <Text style={styles.paragraph}>
          Here are the thresholds for battery events that Quorvel will detect:
        </Text>
        <View>
          {thresholds.map(threshold => (
            <Text key={threshold.status} style={styles.paragraph}>
              {threshold.volts} volts the app will show{' '}
              <Text style={{fontFamily: fonts.helveticaNowBold}}>“{threshold.status}”</Text>
            </Text>
          ))}
        </View>
        <Text style={styles.paragraph}>
          If the status is “{BATTERY_STATUSES.critical}”, Quorvel will shut down to protect the
          battery.
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  reading: {alignItems: 'center', width: '100%'},
  divider: {width: '80%', height: 1, marginVertical: 20},
  explanation: {maxWidth: 300, gap: 15},
  paragraph: {lineHeight: 20},
})
