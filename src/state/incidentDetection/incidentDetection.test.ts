import {signedInApplication} from '../../../test/startSignedIn'
import {fetchIncidentSummary} from './actions'

const application = signedInApplication()

test('an impact', async () => {
  const {send, simulator, state, vehicleId} = application()
  const [impact] = simulator.service.data.impacts.values()
  const {_id: eventId} = impact!
  await send(fetchIncidentSummary({eventId}))
  expect(state().incidentDetection.data![vehicleId]).toEqual({[eventId]: impact})
})
