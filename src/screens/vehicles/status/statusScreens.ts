import {BatteryReading} from './BatteryReading'
import {createStatusScreen} from './createStatusScreen'
import {EngineReading} from './EngineReading'
import {FuelReading} from './FuelReading'

export const FuelStatusScreen = createStatusScreen('FuelStatusScreen', {
  part: 'Fuel',
  closeId: 'FuelStatusCloseButton',
  Reading: FuelReading,
  rule: 'fuelLevel',
})

export const BatteryStatusScreen = createStatusScreen('BatteryStatusScreen', {
  part: 'Battery',
  closeId: 'BatteryStatusCloseButton',
  Reading: BatteryReading,
  rule: 'battery',
})

export const MILScreen = createStatusScreen('MILScreen', {
  part: 'Engine Codes',
  closeId: 'MILCloseButton',
  Reading: EngineReading,
  rule: 'dtc',
})
