import {signedInApplication} from '../../../test/startSignedIn'
import {fetchIncidentSummary} from './actions'

const application = signedInApplication()

test('an impact is kept with its vehicle', async () => {
  const {send, simulator, state, vehicleId} = application()
  const [impact] = simulator.service.data.impacts.values()
  const {_id: eventId} = impact!
  await send(fetchIncidentSummary({eventId}))
  expect(state().incidentDetection.data![vehicleId]).toEqual({[eventId]: impact})
})
