import {namedId} from '../../../simulator/service/random'
import {signedInApplication} from '../../../test/startSignedIn'
import {type Curfew, newCurfew} from '../fences/fence'
import {getVehicleByVehicleId} from '../vehicles/selectors'
import {createCurfew, curfewActions, deleteCurfew, fetchCurfews} from './actions'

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

test('hours that cannot be read stay as they are until the user changes the schedule', async () => {
  const {send, simulator, state, vehicleId} = application()
  const nights = namedId('fence Nights')
  const stored = () => simulator.service.data.fences.get(nights)!
  const curfew = () => state().curfews.data![vehicleId]![nights]!
  const [friday] = stored().schedule
  stored().schedule = [friday!, {_id: 'b', dayOfWeek: 6, timeFrom: null, timeTo: null}]
  const {schedule} = stored()
  await send(fetchCurfews({vehicleId}))
  expect(curfew().schedule).toEqual([friday])

  // The second press comes before the answer to the first.
  const first = send(curfewActions.switchActive(curfew(), false))
  await Promise.all([first, send(curfewActions.switchActive(curfew(), true))])
  expect(stored()).toMatchObject({isActive: true, schedule})

  const draft = {...curfewActions.toDraft(curfew()), name: 'Late'}
  const {data} = curfewActions.update(draft as Curfew).payload.request
  expect(data).toMatchObject({name: 'Late', schedule: schedule.map(({_id, ...hours}) => hours)})
  await send(curfewActions.update({...draft, schedule: []} as unknown as Curfew))
  expect(stored()).toMatchObject({name: 'Late', schedule: []})
})
