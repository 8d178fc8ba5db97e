import {pick} from 'es-toolkit'

import {signedInApplication} from '../../../test/startSignedIn'
import {fetchVehicle} from '../vehicles/actions'
import {getSortedVehiclesList, getVehicleByVehicleId} from '../vehicles/selectors'
import {putDoneStep, putStep} from './actions'

const application = signedInApplication()

test('the steps of a device that is being set up, to the last', async () => {
  const {send, state} = application()
  const {id: vehicleId, deviceProvisioning} = getSortedVehiclesList(state()).find(
    ({deviceIsProvisioning}) => deviceIsProvisioning,
  )!
  const vehicle = () => getVehicleByVehicleId(state(), {vehicleId})!
  const provisioning = {vehicleId, deviceProvisioningId: deviceProvisioning!._id}
  await send(putStep({...provisioning, step: 'DRIVE'}))
  expect(vehicle().deviceProvisioning!.step).toBe('DRIVE')
  await send(putDoneStep(provisioning))
  expect(vehicle().deviceIsProvisioning).toBe(false)
  const shown = vehicle()
  await send(fetchVehicle({vehicleId}))
  expect(vehicle()).toMatchObject(pick(shown, ['deviceIsProvisioning', 'deviceProvisioning']))
})
