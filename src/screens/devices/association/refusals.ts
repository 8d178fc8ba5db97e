import type {RequestErrorPayload} from '@/state/requests/actions'

/** Why the service has not given a device to a vehicle. */
export type Refusal =
  | 'notFound'
  /** The last digits of its number are those of another device, too. */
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

/** How many refusals it takes until only the support team can help. */
const patience: Record<Refusal, number> = {
  notFound: 3,
  severalMatch: 2,
  belongsToOthers: 3,
  conflict: Number.POSITIVE_INFINITY,
  failure: 3,
}

/** Whether the user should rather turn to the support team than try again, after these refusals. A failure
 * without a reason counts with whatever went wrong before; the others count by themselves. */
export function needsSupport(refusals: readonly Refusal[]): boolean {
  const latest = refusals.at(-1)
  if (!latest) return false
  const counted = latest === 'failure' ? refusals : refusals.filter(refusal => refusal === latest)
  return counted.length >= patience[latest]
}
