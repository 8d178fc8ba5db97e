import {FREE_DEVICES} from '../../../simulator/seed/devices'
import {signedInApplication} from '../../../test/startSignedIn'
import {getVehicleByVehicleId} from '../vehicles/selectors'
import {bulkFetchDeviceHealth, fetchDeviceHealth} from './actions'

const application = signedInApplication()

test('a device that the service does not know stays so when it is asked for alone', async () => {
  const {send, state, vehicleId} = application()
  const imei = getVehicleByVehicleId(state(), {vehicleId})!.imei!
  const {free} = FREE_DEVICES
  await send(bulkFetchDeviceHealth([imei, free.imei]))
  const health = state().deviceHealth.data!
  expect(health).toMatchObject({[imei]: {isHealthy: true}, [free.imei]: {notFound: true}})
  await send(fetchDeviceHealth({imei: free.imei}))
  expect(state().deviceHealth.data).toEqual(health)
})
