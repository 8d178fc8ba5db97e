import {signedInApplication} from '../../../test/startSignedIn'
import {
  createCareEvent,
  deleteCareEvent,
  fetchCareEventById,
  fetchCareEvents,
  updateCareEvent,
} from './actions'

const application = signedInApplication()

test('a care event is created, changed and deleted', async () => {
  const {send, state, vehicleId} = application()
  const events = () =>
    Object.values(state().careEvents.data!).filter(event => event.vehicleId === vehicleId)
  const find = (name: string) => events().find(({displayName}) => displayName === name)!
  await send(fetchCareEvents({vehicleId}))
  const before = events()

  const due = '2024-09-01T12:00:00.000Z'
  const values = {
    displayName: 'Wiper blades',
    serviceCenter: '',
    status: 'pending' as const,
    dueMiles: 90_000,
    notifyMiles: 89_000,
    dueDate: due,
    notifyDate: due,
    notes: 'Both',
  }
  await send(createCareEvent({vehicleId, values}))
  const created = find('Wiper blades')
  expect(created).toMatchObject({...values, origin: 'manual'})

  const event = {vehicleId, careEventId: created._id}
  const done = {status: 'completed' as const, pricePaid: 45.5, notes: ''}
  await send(updateCareEvent({...event, values: done}))
  const changed = find('Wiper blades')
  expect(changed).toMatchObject({status: 'completed', pricePaid: 45.5})
  expect(changed).not.toHaveProperty('notes')
  await send(fetchCareEventById(event))
  expect(find('Wiper blades')).toEqual(changed)

  await send(deleteCareEvent(event))
  const shown = events()
  await send(fetchCareEvents({vehicleId}))
  expect([shown, events()]).toEqual([before, before])
})
