import type {RootState} from '@/state/rootReducer'

/** Whether any driving notification is switched on for the vehicle; undefined while that is unknown. */
export function selectHasRules(
  {driveAlerts, geoZones, curfews}: RootState,
  {vehicleId}: {vehicleId: string},
): boolean | undefined {
  const rules = driveAlerts.data?.[vehicleId]
  const fences = [geoZones.data?.[vehicleId], curfews.data?.[vehicleId]]
  if (!rules || fences.includes(undefined)) return undefined
  return (
    Object.values(rules).some(rule => typeof rule === 'object' && rule.enabled) ||
    fences.some(known => Object.values(known ?? {}).some(({isActive}) => isActive))
  )
}
