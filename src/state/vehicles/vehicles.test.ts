import {signedInApplication} from '../../../test/startSignedIn'
import {serverNow} from '../serverClock/serverClock'
import {bulkFetchVehicles, fetchVehicle, patchVehicle, putVehicleOdometer} from './actions'
import {getSortedVehicleIdsList, getVehicleByVehicleId} from './selectors'

const application = signedInApplication()

test('a vehicle is renamed, and its odometer set', async () => {
  const {send, simulator, state, vehicleId} = application()
  const vehicle = () => getVehicleByVehicleId(state(), {vehicleId})!
  const ids = getSortedVehicleIdsList(state())
  await send(bulkFetchVehicles(ids.map(id => ({vehicleId: id}))))
  expect(vehicle()).toMatchObject({
    displayName: 'Blue Comet',
    isRunning: true,
    realTimeDataIntervalMs: 5000,
  })
  expect(getSortedVehicleIdsList(state())).toEqual(ids)
  expect(serverNow()).toBeCloseTo(simulator.clock.now(), -4)

  const instructions = [{op: 'add' as const, path: '/nickName', value: 'Red Comet'}]
  await send(patchVehicle({vehicleId, instructions}))
  await send(putVehicleOdometer({vehicleId, value: 12_345}))
  await send(fetchVehicle({vehicleId, reverseGeocodeAddress: true}))
  expect(vehicle()).toMatchObject({
    displayName: 'Red Comet',
    odometer: {value: 12_345},
    address: expect.stringContaining(','),
  })
})
