/*
 * Runs a series of actions through the real root reducer, without a store or the saga, and notes
 * after each one which overlay selectInFront picks. The state carries over from step to step, so
 * the order of the actions matters.
 */
import {dismissApiNotice, setApiNotices} from '@/state/apiNotices/actions'
import {addSnoozedBanner, fetchBanners, pruneBannerStates} from '@/state/banners/actions'
import {rootReducer} from '@/state/rootReducer'
import {setSortedVehicleIds} from '@/state/vehicles/actions'

import {answered} from '../../../test/answered'
import {selectInFront} from './bannerOverlaySagas'

test('one card is shown at a time: notices first, then banners that have a card, the newest first', () => {
  const notice = (id: string, updated_at: string) => ({id, updated_at})
  const old = notice('old', '2024-03-13T20:00:00.000Z')
  const recent = notice('recent', '2024-03-13T21:00:00.000Z')
  const banner = (_id: string, href: string) => ({
    _id,
    viewed: false,
    createdAt: '2024-01-01T00:00:00.000Z',
    content: {title: '', payload: '', data: {href}},
  })
  // The address decides whether a banner has a card: 'offer' leads nowhere known and never turns
  // up in the expected list.
  const banners = [
    banner('offer', '/somewhere-else'),
    banner('payment', '/payment-failure'),
    banner('impact', '/V1/drive/trip-incident?eventId=E'),
  ]
  let state = rootReducer(undefined, {type: 'start'})
  const shown: (string | undefined)[] = []
  for (const action of [
    answered(fetchBanners(), banners),
    pruneBannerStates(),
    setApiNotices([recent, old]),
    dismissApiNotice(recent),
    dismissApiNotice(old),
    addSnoozedBanner({messageId: 'payment'}),
    setSortedVehicleIds(['V1', 'V2']),
    // The vehicle of the impact leaves the account.
    setSortedVehicleIds(['V2']),
    setSortedVehicleIds(['V1']),
    addSnoozedBanner({messageId: 'impact'}),
  ]) {
    state = rootReducer(state, action)
    shown.push(selectInFront(state)?.component.id)
  }
  // One entry per action, in the same order. The fetched banners appear only after
  // pruneBannerStates, and the impact of V1 is hidden while the account lists V2 alone, then
  // returns with V1.
  expect(shown).toEqual([
    undefined,
    'BannerOverlay-payment',
    'ApiNoticeBannerOverlay-recent',
    'ApiNoticeBannerOverlay-old',
    'BannerOverlay-payment',
    'BannerOverlay-impact',
    'BannerOverlay-impact',
    undefined,
    'BannerOverlay-impact',
    undefined,
  ])
})
