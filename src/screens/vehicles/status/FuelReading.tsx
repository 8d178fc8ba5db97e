import {StyleSheet, View} from 'react-native'

import {Icon} from '@/icons/Icon'
import {isFuelLow} from '@/state/vehicles/isFuelLow'
import type {Vehicle} from '@/state/vehicles/vehicle'
import {useTheme} from '@/themes/useTheme'

import {DISC_SIZE, GLYPH} from './PartDisc'
import {VehicleStatInfo} from './VehicleStatInfo'

export function FuelReading({vehicle}: {vehicle: Vehicle}) {
  const level = vehicle.fuelLevel ?? 0
  return (
    <View style={styles.reading}>
      <VehicleStatInfo
        Icon={<FuelGauge level={level} />}
        title={`${level}%`}
        subtitle="Fuel remaining"
      />
    </View>
  )
}

/** Fills up from the bottom. Text inside the filled part is white. */
function FuelGauge({level}: {level: number}) {
  const theme = useTheme()
  const color = theme[isFuelLow(level) ? 'generic/red' : 'generic/green']
  return (
    <View style={[styles.ring, {borderColor: color}]}>
      <View style={styles.drawing}>
        <Icon name="fuel" {...GLYPH} color={theme['text/body-2']} />
      </View>
      <View style={[styles.fuel, {height: `${level}%`, backgroundColor: color}]}>
        <View style={styles.drawing}>
          <Icon name="fuel" {...GLYPH} color={theme['generic/white']} />
        </View>
      </View>
    </View>
  )
}

const RING = 4
const INSIDE = DISC_SIZE - RING

const styles = StyleSheet.create({
  reading: {alignItems: 'center'},
  ring: {
    width: INSIDE + 2 * RING,
    height: INSIDE + 2 * RING,
    borderRadius: INSIDE / 2 + RING,
    borderWidth: RING,
    overflow: 'hidden',
  },
  fuel: {position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden'},
  drawing: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: INSIDE,
    height: INSIDE,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
