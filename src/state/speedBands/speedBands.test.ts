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
  expect(bands()).toMatchObject({bands: [{speed: 55, color: '#e92c3b'}]})
  expect(bands()).not.toHaveProperty('_id')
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

test('bands that cannot be read stay as they are until the user changes the bands', () => {
  const bands = [
    {speed: 15, color: '#FF9001'},
    {speed: null, color: '#000000'},
  ]
  const stored = {_id: 'b', __v: 3, vehicleId: 'a', userId: 'm'}
  const sent = {...stored, createdAt: 1, bands: bands.map(band => ({...band, _id: band.color}))}
  const answer = answered(fetchSpeedBands({vehicleId: 'a'}), [sent])
  const known = speedBandsReducer(undefined, answer).data!.a!
  expect(known.bands).toEqual([{speed: 15, color: '#ff9001'}])

  const bodyOf = (changes: object) =>
    saveSpeedBands({...known, ...stored, ...changes}).payload.request.data
  expect(bodyOf({})).toEqual({...stored, bands})
  expect(bodyOf({bands: []})).toEqual({...stored, bands: []})
})
