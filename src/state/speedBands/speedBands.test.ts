import {signedInApplication} from '../../../test/startSignedIn'
import {fetchSpeedBands, saveSpeedBands} from './actions'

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

  await answerNext('GET', '*/speedbands', [])
  await send(fetchSpeedBands({vehicleId}))
  expect(bands()).toEqual({bands: []})
  await send(saveSpeedBands({...bands(), vehicleId, userId}))
  expect(bands()).toEqual({_id: before._id, __v: expect.any(Number), bands: []})
})
