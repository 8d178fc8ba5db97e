import {signedInApplication} from '../../../test/startSignedIn'
import {deleteTag} from '../user/actions'
import {fetchTripLegStats, setTagsFilter} from './actions'

const application = signedInApplication()

test('statistics count the trips with the chosen tags, while these exist', async () => {
  const {dispatch, send, state, vehicleId} = application()
  const startDate = '2024-02-13T20:00:00.000Z'
  const fetch = (tags?: readonly string[]) =>
    fetchTripLegStats({vehicleId, startDate, endDate: '2024-03-13T20:00:00.000Z', tags})
  await send(fetch())
  const {count, totalDistance} = state().tripLegStats.data!
  expect(totalDistance).toBeGreaterThan(0)

  const [tag, other] = Object.keys(state().user.data!.tripLegTags)
  dispatch(setTagsFilter([tag!, other!]))
  await send(fetch(state().tripLegStats.filters.tags))
  expect(state().tripLegStats.data!.count).toBeLessThan(count!)
  await send(deleteTag({id: tag!}))
  expect(state().tripLegStats.filters.tags).toEqual([other])
})
