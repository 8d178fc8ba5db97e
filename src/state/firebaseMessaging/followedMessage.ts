/** A notification that the user has opened. If it started the application, its data is still in the push
 * service's form. */
export interface FollowedMessage {
  id?: unknown
  pennacoveMessageId?: unknown
  href?: unknown
  vehicleId?: unknown
}

/** The service's id of the message. */
export function getMessageId({id, pennacoveMessageId}: FollowedMessage) {
  const messageId = id || pennacoveMessageId
  return typeof messageId === 'string' ? messageId : undefined
}

/** The vehicle that the message is about, if it says so. */
export const getVehicleId = ({vehicleId}: FollowedMessage) =>
  typeof vehicleId === 'string' && vehicleId !== '' ? vehicleId : undefined
