import {answered} from '../../../test/answered'
import {signedInApplication} from '../../../test/startSignedIn'
import {fetchSpeedBands, saveSpeedBands} from './actions'
import {speedBandsReducer} from './reducer'

const application = signedInApplication()

test('speed bands are saved, also for a vehicle without any', async () => {
  const {answerNext, send, state, userId, vehicleId} = application()
  const bands = () => state().speedBands.data![vehicleId]!
  await send(fetchSpeedBands({vehicleId}))
  const before = bands()
  await send(fetchSpeedBands({vehicleId}))
  expect(bands()).toBe(before)
  const changed = [{speed: 55, color: '#E92C3B'}]
  await send(saveSpeedBands({...before, vehicleId, userId, bands: changed}))
  await send(fetchSpeedBands({vehicleId}))
  expect(bands()).toMatchObject({_id: before._id, bands: [{speed: 55, color: '#e92c3b'}]})

  // They have no id until they are saved.
  await answerNext('GET', '*/speedbands', [{vehicleId, bands: changed}])
  await send(fetchSpeedBands({vehicleId}))
  expect(bands()).toEqual({bands: [{speed: 55, color: '#e92c3b'}]})
  await send(saveSpeedBands({...bands(), vehicleId, userId, bands: []}))
  expect(bands()).toEqual({_id: before._id, __v: expect.any(Number), bands: []})
})

test.each([
  {name: 'no record', answer: []},
  {name: 'a record without bands', answer: [{vehicleId: 'a'}]},
])('$name leaves the bands that were known', ({answer}) => {
  const bands = [{speed: 55, color: '#e92c3b'}]
  const fetched = (data: unknown) => answered(fetchSpeedBands({vehicleId: 'a'}), data)
  const known = speedBandsReducer(undefined, fetched([{vehicleId: 'a', bands}]))
  expect(speedBandsReducer(known, fetched(answer)).data).toEqual({a: {bands}})
  expect(speedBandsReducer(undefined, fetched(answer)).data).toEqual({a: {bands: []}})
})
