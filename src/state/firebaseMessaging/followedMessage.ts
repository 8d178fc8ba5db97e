/** A notification that the user has followed: as the application hands messages on or, when it started the
 * application, with its data as the push service delivered them. */
export interface FollowedMessage {
  id?: unknown
  pennacoveMessageId?: unknown
  href?: unknown
  vehicleId?: unknown
}

/** The service's own id of the message. */
export function getMessageId({id, pennacoveMessageId}: FollowedMessage) {
  const messageId = id || pennacoveMessageId
  return typeof messageId === 'string' ? messageId : undefined
}

/** The vehicle that the message is about, if it says so. */
export const getVehicleId = ({vehicleId}: FollowedMessage) =>
  typeof vehicleId === 'string' && vehicleId !== '' ? vehicleId : undefined
