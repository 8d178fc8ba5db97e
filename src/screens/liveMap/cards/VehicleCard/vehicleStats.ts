import type {DeviceHealth} from '@/state/deviceHealth/actions'
import {isFuelLow} from '@/state/vehicles/isFuelLow'
import type {Vehicle} from '@/state/vehicles/vehicle'

type VehiclePart = 'fuel' | 'battery' | 'engine' | 'device'

/** The state of a part of the vehicle, as its badge shows it. */
export interface VehicleStat {
  part: VehiclePart
  condition: 'good' | 'attention' | 'problem' | 'unknown'
  /** A short text, with what a screen reader says if that tells nothing by itself, or a symbol. */
  badge: {text: string; spoken?: string} | 'tick' | 'question' | 'cross' | 'busy'
}

/** Without a device there are no stats, and without a position hardly any. "awaited" means that the vehicle's own
 * record has not arrived yet. */
export type VehicleCardStats = readonly VehicleStat[] | 'noDevice' | 'noPosition' | 'awaited'

type Readings = Pick<
  Vehicle,
  | 'imei'
  | 'coordinate'
  | 'deviceIsProvisioning'
  | 'fuelLevel'
  | 'batteryInfo'
  | 'qualifiedDtcList'
  | 'reportedPids'
>

export function vehicleStats(
  vehicle: Readings,
  health: DeviceHealth | undefined,
): VehicleCardStats {
  const {
    imei,
    coordinate,
    deviceIsProvisioning,
    fuelLevel,
    batteryInfo,
    qualifiedDtcList,
    reportedPids,
  } = vehicle
  if (!imei) return 'noDevice'
  // A device that is being installed has no position yet, and lists of vehicles do not say whether it is.
  if (!coordinate) return deviceIsProvisioning === undefined ? 'awaited' : 'noPosition'
  const stats: VehicleStat[] = []
  if (fuelLevel !== null && reportedPids.includes('fuelLevel')) stats.push(fuelStat(fuelLevel))
  stats.push(batteryStats[batteryInfo.status])
  if (reportedPids.length > 0) stats.push(engineStat(qualifiedDtcList.length))
  stats.push(deviceStat(health))
  return stats
}

const fuelStat = (level: number): VehicleStat => ({
  part: 'fuel',
  condition: isFuelLow(level) ? 'problem' : 'good',
  badge: {text: `${level}%`},
})

const batteryStats: Record<Vehicle['batteryInfo']['status'], VehicleStat> = {
  normal: {part: 'battery', condition: 'good', badge: 'tick'},
  low: {part: 'battery', condition: 'attention', badge: {text: '!', spoken: 'low'}},
  critical: {part: 'battery', condition: 'problem', badge: {text: '!', spoken: 'critically low'}},
}

const engineStat = (troubleCodes: number): VehicleStat =>
  troubleCodes > 0
    ? {part: 'engine', condition: 'attention', badge: {text: String(troubleCodes)}}
    : {part: 'engine', condition: 'good', badge: 'tick'}

function deviceStat(health: DeviceHealth | undefined): VehicleStat {
  const part = 'device'
  // The health is still loading, which is no problem of the device.
  if (!health) return {part, condition: 'unknown', badge: 'busy'}
  if (health.notFound) return {part, condition: 'unknown', badge: 'question'}
  return health.isHealthy
    ? {part, condition: 'good', badge: 'tick'}
    : {part, condition: 'problem', badge: 'cross'}
}
