import {waitFor} from '@testing-library/dom'

import {signedInApplication} from '../../../test/startSignedIn'
import {abortPendingRequests} from '../requests/actions'
import {addSnoozedBanner, fetchBanners, markViewed, pruneBannerStates} from './actions'
import {getPersistedBanners} from './selectors'

const application = signedInApplication()

test('a banner that was put off or followed stays away', async () => {
  const {control, dispatch, send, simulator, state} = application()
  for (const title of ['One', 'Two', 'Three']) {
    const message = {title, body: 'Open', href: '/payment-failure'}
    await control('banner', {user: 'morgan@quorvel.example', message})
  }
  const fetchShown = async () => {
    await send(fetchBanners({viewed: false}))
    dispatch(pruneBannerStates())
    return Object.keys(state().banners.filtered)
  }
  const [snoozed, ...followed] = await fetchShown()
  dispatch(addSnoozedBanner({messageId: snoozed!}))
  for (const id of followed) dispatch(markViewed({messageIds: [id]}))
  dispatch(abortPendingRequests())
  await waitFor(() => {
    expect(followed.map(id => simulator.service.data.messages.get(id)!.viewed)).toEqual([
      true,
      true,
    ])
  })
  expect(await fetchShown()).toEqual([])
  expect(getPersistedBanners(state())).toEqual([snoozed])
})
