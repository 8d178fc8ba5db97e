import type {RequestErrorPayload} from '@/state/requests/actions'

/** Why the service has not assigned a device to a vehicle. */
export type Refusal =
  | 'notFound'
  /** Several devices have the same last digits. */
  | 'severalMatch'
  | 'belongsToOthers'
  | 'conflict'
  | 'failure'

const conflicts = new Map<unknown, Refusal>([
  ['multipleImeisFound', 'severalMatch'],
  ['belongsToUnownedVehicle', 'belongsToOthers'],
])

export function toRefusal({response}: RequestErrorPayload): Refusal {
  if (response?.status === 404) return 'notFound'
  if (response?.status !== 409) return 'failure'
  const {data} = response
  const code = typeof data === 'object' && data && 'code' in data ? data.code : undefined
  return conflicts.get(code) ?? 'conflict'
}

/** The number of refusals after which the user should contact the support team. */
const patience: Record<Refusal, number> = {
  notFound: 3,
  severalMatch: 2,
  belongsToOthers: 3,
  conflict: Number.POSITIVE_INFINITY,
  failure: 3,
}

/** Whether the user should contact the support team instead of trying again. Each kind of refusal is counted
 * separately, except that failures without a reason count together with all others. */
export function needsSupport(refusals: readonly Refusal[]): boolean {
  const latest = refusals.at(-1)
  if (!latest) return false
  const counted = latest === 'failure' ? refusals : refusals.filter(refusal => refusal === latest)
  return counted.length >= patience[latest]
}
