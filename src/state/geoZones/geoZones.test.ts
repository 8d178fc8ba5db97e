import {signedInApplication} from '../../../test/startSignedIn'
import {fetchGeoZones, switchGeoZone} from './actions'
import {getGeoZonesListBySelectedVehicleId} from './selectors'

const application = signedInApplication()

test('a geo-zone is switched', async () => {
  const {send, state, vehicleId} = application()
  const zones = () => getGeoZonesListBySelectedVehicleId(state(), {vehicleId})
  await send(fetchGeoZones({vehicleId}))
  const [zone] = zones()
  await send(switchGeoZone(zone!, !zone!.isActive))
  await send(fetchGeoZones({vehicleId}))
  expect(zones()[0]!.isActive).toBe(!zone!.isActive)
})
