import {serverNow} from '../serverClock/serverClock'
import {COMMUNICATION_STATUSES, type CommunicationStatus} from './vehicle'

const MINUTE = 60_000
const DELAYED_AFTER = 5 * MINUTE
const STOPPED_AFTER = 15 * MINUTE

/** The status of a running vehicle by the age of its last report. */
export function getCommunicationStatus({
  statsLastUpdated,
  isRunning,
}: {
  statsLastUpdated?: string
  isRunning?: boolean
}): CommunicationStatus | null {
  if (!isRunning || !statsLastUpdated) return null
  const age = serverNow() - Date.parse(statsLastUpdated)
  if (age > STOPPED_AFTER) return COMMUNICATION_STATUSES.stopped
  return age > DELAYED_AFTER ? COMMUNICATION_STATUSES.delayed : COMMUNICATION_STATUSES.onSchedule
}
