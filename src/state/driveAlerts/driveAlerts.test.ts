import {signedInApplication} from '../../../test/startSignedIn'
import {changeDriveAlerts, fetchDriveAlertsSettings} from './actions'
import {getDriveAlertSettings} from './selectors'

const application = signedInApplication()

test('a refused change of a notification rule takes no other one back', async () => {
  const {failNext, send, state, userId, vehicleId} = application()
  const settings = () => getDriveAlertSettings(state(), {vehicleId})!
  await send(fetchDriveAlertsSettings({userId}))
  expect(Object.keys(state().driveAlerts.data!).length).toBeGreaterThan(1)

  const {maxSpeed, tripStart} = settings()
  const change = (path: string, value: unknown) =>
    changeDriveAlerts(settings(), [{op: 'replace', path, value}])
  const speed = {enabled: !maxSpeed!.enabled, value: 81}
  await failNext('PATCH', '/drive-alerts/*')
  const failing = send(change('/tripStart/enabled', !tripStart!.enabled))
  const succeeding = send(change('/tripSummary/maxSpeed', speed))
  expect(settings()).toMatchObject({maxSpeed: speed, tripStart: {enabled: !tripStart!.enabled}})

  expect(await Promise.all([failing, succeeding])).toEqual(['error', 'success'])
  const shown = settings()
  expect(shown).toMatchObject({maxSpeed: speed, tripStart})
  await send(fetchDriveAlertsSettings({vehicleId, userId}))
  expect(settings()).toBe(shown)
})
