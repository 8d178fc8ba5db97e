import {keyBy, mapValues, omit} from 'es-toolkit'

import {now} from '@/platform/clock/clock'

import {type FollowedMessage, getMessageId} from '../firebaseMessaging/followedMessage'
import {success} from '../requests/actions'
import {on, onEach} from '../requests/cases'
import {
  createSlice,
  noRequests,
  type RequestState,
  type SliceReducer,
} from '../requests/createSlice'
import {
  addSnoozedBanner,
  addViewedAlert,
  fetchBanners,
  markViewed,
  pruneBannerStates,
  RESET_BANNERS,
  removeSnoozedBanner,
} from './actions'
import type {BannerMessage} from './bannerMessage'

type Banners = Readonly<Record<string, BannerMessage>>

export interface BannersState extends RequestState<Banners> {
  /** When each snoozed banner may be shown again. */
  snoozedIndex: Readonly<Record<string, string>>
  /** The banners to show now. */
  filtered: Banners
  /** Notifications that the user has opened, newest first: their banners may arrive later. */
  viewedAlerts: readonly FollowedMessage[]
}

const SNOOZE = 24 * 60 * 60 * 1000

export const bannersReducer: SliceReducer<BannersState> = createSlice({
  initialState: {data: null, snoozedIndex: {}, filtered: {}, viewedAlerts: [], ...noRequests},
  requests: [fetchBanners],
  cases: [
    on(success(fetchBanners), (state, {data}) => ({...state, data: byId(data)})),
    on(pruneBannerStates, prune),
    onEach(markViewed, showViewed),
    on(addSnoozedBanner, (state, {messageId}) => ({
      ...state,
      snoozedIndex: {
        ...state.snoozedIndex,
        [messageId]: new Date(now() + SNOOZE).toISOString(),
      },
      filtered: omit(state.filtered, [messageId]),
    })),
    on(removeSnoozedBanner, (state, {messageId}) => ({
      ...state,
      snoozedIndex: omit(state.snoozedIndex, [messageId]),
    })),
    on(addViewedAlert, keepViewedAlert),
  ],
  resetOn: RESET_BANNERS,
})

const byId = (banners: readonly BannerMessage[]): Banners => keyBy(banners, ({_id}) => _id)

function prune(state: BannersState): BannersState {
  const banners = state.data ?? {}
  const snoozedIndex = Object.fromEntries(
    Object.entries(state.snoozedIndex).filter(
      ([messageId, until]) => messageId in banners && Date.parse(until) >= now(),
    ),
  )
  const toShow = Object.values(banners).filter(({_id, viewed}) => !viewed && !(_id in snoozedIndex))
  return {...state, snoozedIndex, filtered: byId(toShow)}
}

function showViewed(
  state: BannersState,
  {messageIds}: {messageIds: readonly string[]},
): BannersState {
  const data =
    state.data &&
    mapValues(state.data, banner =>
      messageIds.includes(banner._id) ? {...banner, viewed: true} : banner,
    )
  return {...state, data, filtered: omit(state.filtered, messageIds)}
}

/** Every entry is checked whenever banners arrive, so each message is kept only once. */
function keepViewedAlert(state: BannersState, {message}: {message: FollowedMessage}): BannersState {
  const messageId = getMessageId(message)
  const others = state.viewedAlerts.filter(other => !messageId || getMessageId(other) !== messageId)
  return {...state, viewedAlerts: [message, ...others]}
}
