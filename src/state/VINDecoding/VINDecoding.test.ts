import {VINS} from '../../../simulator/seed/devices'
import {signedInApplication} from '../../../test/startSignedIn'
import {decode, empty} from './actions'

const application = signedInApplication()

test('a VIN tells the make, until the next one is typed', async () => {
  const {dispatch, send, state} = application()
  await send(decode(VINS.decodable))
  expect(state().VINDecoding.data).toMatchObject({
    vin: VINS.decodable,
    model: {make: expect.any(String)},
  })
  dispatch(empty())
  expect(state().VINDecoding.data).toBeNull()
})
