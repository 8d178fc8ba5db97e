import type {RealtimeChange} from '@/state/vehicles/actions'

/** How long changes wait for others, so that many vehicles on the road cost no more than two changes of
 * the store a second. */
const WINDOW = 500

type Apply = (changes: readonly RealtimeChange[]) => void

/** Lets the changes of one vehicle through as they come, and those of all others together. */
export function createChangeGate(apply: Apply) {
  let held: RealtimeChange[] = []
  let isOpen = true

  function release() {
    const changes = held
    held = []
    isOpen = changes.length === 0
    if (isOpen) return
    apply(changes)
    setTimeout(release, WINDOW)
  }

  return {
    hold(change: RealtimeChange) {
      held.push(change)
      if (isOpen) release()
    },
    /** What was held of the same vehicle happened before. */
    passAtOnce(change: RealtimeChange) {
      const isOfSameVehicle = ({meta}: RealtimeChange) => meta.vehicleId === change.meta.vehicleId
      const earlier = held.filter(isOfSameVehicle)
      if (earlier.length > 0) held = held.filter(other => !isOfSameVehicle(other))
      apply([...earlier, change])
    },
  }
}
