import type {FollowedMessage} from '../firebaseMessaging/followedMessage'
import {routeOf} from '../router/parseRoute'
import type {BannersState} from './reducer'

/** Finds the banner about the same event as a notification. The notification's link holds the id of the banner
 * or of the event. */
export function findBannerOfAlert(
  {href}: FollowedMessage,
  banners: BannersState['data'],
): string | undefined {
  const props = typeof href === 'string' ? routeOf(href)?.props : undefined
  if (props?.bannerMessageId) return props.bannerMessageId
  if (!props?.eventId) return undefined
  return Object.values(banners ?? {}).find(({meta}) => meta?.eventId === props.eventId)?._id
}
