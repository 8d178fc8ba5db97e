import {signedInApplication} from '../../../test/startSignedIn'
import {getVehicleByVehicleId} from '../vehicles/selectors'
import {getAddressFromCoordinate} from './actions'
import {selectAddress} from './selectors'

const application = signedInApplication()

test('an address is that of its place alone', async () => {
  const {control, send, state, vehicleId} = application()
  await control('other-forms', {areUsed: true})
  const {coordinate} = getVehicleByVehicleId(state(), {vehicleId})!
  const place = {...coordinate!, cacheKey: 'card'}
  await send(getAddressFromCoordinate(place))
  expect(selectAddress(state(), place)).toMatch(/, USA$/)
  expect(selectAddress(state(), {...place, latitude: 0})).toBeUndefined()
})
