import type {FollowedMessage} from '../firebaseMessaging/followedMessage'
import {list} from '../readers'
import {createPlainAction} from '../requests/actions'
import {changing} from '../requests/change'
import {BannerMessage} from './bannerMessage'

interface BannersToFetch {
  vehicleId?: string
  limit?: number
  before?: string
  viewed?: boolean
}

export const FETCH_BANNERS = 'banners/FETCH_BANNERS'
export const fetchBanners = createPlainAction(
  FETCH_BANNERS,
  ({vehicleId, limit = 50, before, viewed}: BannersToFetch = {}) => ({
    request: {
      url: '/useraccounts/messages',
      params: {channel: 'banner', limit, before, vehicleId, viewed},
      answer: list(BannerMessage),
    },
  }),
  ({vehicleId} = {}) => ({vehicleId}),
)

export const MARK_VIEWED = 'banners/MARK_VIEWED'
export const markViewed = createPlainAction(
  MARK_VIEWED,
  ({messageIds}: {messageIds: readonly string[]}) => ({
    request: {url: '/messages/mark-viewed', method: 'POST', data: messageIds},
  }),
  ({messageIds}) =>
    changing([{messageIds}], {
      records: [],
      fetchAgain: () => [fetchBanners({viewed: false})],
      isUnasked: true,
    }),
)

export const ADD_VIEWED_ALERT = 'banners/ADD_VIEWED_ALERT'
/** The user has opened a notification, so a banner about the same event is no longer needed. */
export const addViewedAlert = createPlainAction<{message: FollowedMessage}>(ADD_VIEWED_ALERT)

export const ADD_SNOOZED_BANNER = 'banners/ADD_SNOOZED_BANNER'
/** Hides a banner for a day. */
export const addSnoozedBanner = createPlainAction<{messageId: string}>(ADD_SNOOZED_BANNER)

export const REMOVE_SNOOZED_BANNER = 'banners/REMOVE_SNOOZED_BANNER'
export const removeSnoozedBanner = createPlainAction<{messageId: string}>(REMOVE_SNOOZED_BANNER)

export const PRUNE_BANNER_STATES = 'banners/PRUNE_BANNER_STATES'
/** Updates which banners are shown. */
export const pruneBannerStates = createPlainAction(PRUNE_BANNER_STATES)

export const RESET_BANNERS = 'banners/RESET_BANNERS'
export const resetBanners = createPlainAction(RESET_BANNERS)
