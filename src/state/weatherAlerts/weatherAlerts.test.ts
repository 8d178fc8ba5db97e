import {signedInApplication} from '../../../test/startSignedIn'
import {fetchCurrentWeatherAlerts} from './actions'

const application = signedInApplication()

test('the alerts of an area say which of the vehicles are in them', async () => {
  const {send, state} = application()
  await send(fetchCurrentWeatherAlerts({minLat: 60, minLng: -60, maxLat: 20, maxLng: -120}))
  const concerned = state().weatherAlerts.data!.filter(({userAlertDetails}) => userAlertDetails)
  expect(concerned).not.toEqual([])
})
