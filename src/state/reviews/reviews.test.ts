import {signedInApplication} from '../../../test/startSignedIn'
import {getAccountReviewStatus, submitDeclined} from './actions'

const application = signedInApplication()

test('who declines a review is not asked again', async () => {
  const {send, simulator, state, userId} = application()
  const fetch = () => send(getAccountReviewStatus())
  simulator.service.data.users.get(userId)!.review = 'eligible'
  await fetch()
  expect(state().reviews.data).toEqual({state: 'eligible'})
  await send(submitDeclined())
  await fetch()
  expect(state().reviews.data).toEqual({state: 'ineligible'})
})
