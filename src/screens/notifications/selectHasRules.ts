import type {RootState} from '@/state/rootReducer'

/** Whether anything can cause a driving notification for the vehicle; undefined while that is not known. */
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
