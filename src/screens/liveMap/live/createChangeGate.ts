import type {RealtimeChange} from '@/state/vehicles/actions'

/** In milliseconds: how long changes wait for others, so that many driving vehicles cause no more than two
 * changes of the store per second. */
const WINDOW = 500

type Apply = (changes: readonly RealtimeChange[]) => void

/** Passes the changes of one vehicle on at once, and those of all others together. */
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
    /** Earlier changes of the same vehicle have to be applied first. */
    passAtOnce(change: RealtimeChange) {
      const isOfSameVehicle = ({meta}: RealtimeChange) => meta.vehicleId === change.meta.vehicleId
      const earlier = held.filter(isOfSameVehicle)
      if (earlier.length > 0) held = held.filter(other => !isOfSameVehicle(other))
      apply([...earlier, change])
    },
  }
}
