import type {DeviceHealth} from '@/state/deviceHealth/actions'
import type {ColorToken} from '@/themes/themes'

/** "notFound" is a device that has never reported. */
export type DeviceCondition = 'healthy' | 'unhealthy' | 'notFound'

export function conditionOf(health: DeviceHealth): DeviceCondition {
  if (health.notFound) return 'notFound'
  return health.isHealthy ? 'healthy' : 'unhealthy'
}

export const conditionColors = {
  healthy: 'generic/green',
  unhealthy: 'generic/red',
  notFound: 'generic/grey',
} as const satisfies Record<DeviceCondition, ColorToken>
