import {signedInApplication} from '../../../test/startSignedIn'
import {fetchVehicle} from '../vehicles/actions'
import {getVehicleByVehicleId} from '../vehicles/selectors'
import {deleteInsurance, fetchCompanies, upsertInsurance} from './actions'

const application = signedInApplication()

test('an insurance card is saved and deleted', async () => {
  const {send, state, vehicleId} = application()
  const vehicle = () => getVehicleByVehicleId(state(), {vehicleId})!
  await send(fetchCompanies())
  const company = state().insurance.data![0]!.name
  const reminder = {
    name: 'insurance',
    active: true,
    lead_value: 1,
    lead_period: 'week' as const,
    set_at: '2024-03-01T12:00:00.000Z',
    event_at: '2025-03-01T12:00:00.000Z',
  }
  const insurance = {company, start: reminder.set_at, expiration: reminder.event_at, reminder}
  // A second edit right after the first must start from the new card.
  const card = {company, reminder: {leadPeriod: 'week'}}
  await send(upsertInsurance({vehicleId, insurance}))
  expect(vehicle().insurance).toMatchObject(card)
  await send(fetchVehicle({vehicleId}))
  expect(vehicle().insurance).toMatchObject(card)
  await send(deleteInsurance(vehicleId))
  expect(vehicle().insurance).toEqual({})
  await send(fetchVehicle({vehicleId}))
  expect(vehicle().insurance).toEqual({})
})
