import {signedInApplication} from '../../../test/startSignedIn'
import {fetchWeatherAlertTimeline} from './actions'

const application = signedInApplication()

test('the moments of a weather alert also have a time to reckon with', async () => {
  const {send, simulator, state} = application()
  const [weatherAlertId] = simulator.service.data.weatherTimelines.keys()
  await send(fetchWeatherAlertTimeline({weatherAlertId: weatherAlertId!}))
  const [snapshot] = state().weatherAlertTimeline.data!.snapshots
  expect(new Date(snapshot!.timestampMs).toISOString()).toBe(snapshot!.timestamp)
})
