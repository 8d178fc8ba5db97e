import type {FollowedMessage} from '../firebaseMessaging/followedMessage'
import {routeOf} from '../router/parseRoute'
import type {BannersState} from './reducer'

/** The banner that tells the same as a notification. Links name it, or the event that both are about. */
export function findBannerOfAlert(
  {href}: FollowedMessage,
  banners: BannersState['data'],
): string | undefined {
  const props = typeof href === 'string' ? routeOf(href)?.props : undefined
  if (props?.bannerMessageId) return props.bannerMessageId
  if (!props?.eventId) return undefined
  return Object.values(banners ?? {}).find(({meta}) => meta?.eventId === props.eventId)?._id
}
