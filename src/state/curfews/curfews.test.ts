import {signedInApplication} from '../../../test/startSignedIn'
import {newCurfew} from '../fences/fence'
import {getVehicleByVehicleId} from '../vehicles/selectors'
import {createCurfew, deleteCurfew, fetchCurfews} from './actions'

const application = signedInApplication()

test('a new curfew holds every day, and can be deleted', async () => {
  const {send, state, userId, vehicleId} = application()
  const curfews = () => Object.values(state().curfews.data![vehicleId]!)
  await send(fetchCurfews({vehicleId}))
  const before = curfews()
  const {vin} = getVehicleByVehicleId(state(), {vehicleId})!
  const draft = {...newCurfew({vehicleId, createdBy: userId, vin: vin!}), name: 'Every day'}
  await send(createCurfew(vehicleId, draft))
  await send(fetchCurfews({vehicleId}))
  const created = curfews().find(({name}) => name === 'Every day')!
  expect(created.schedule).toHaveLength(7)
  await send(deleteCurfew(created._id, vehicleId))
  expect(curfews()).toEqual(before)
})
