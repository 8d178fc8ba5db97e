/*
 * Checks how location services, permission and alerts combine into one answer, with the phone's
 * location, the kind of device and the dialogs mocked. The cases set what the phone answers, run
 * the check, then look at the answer or at the messages of the alerts. The last test covers the
 * choice between the last known position and a fresh one.
 */
import {deviceInformation} from '../device/deviceInformation'
import {showAlert} from '../dialogs/dialogs'
import {location} from './location'
import {
  checkOperatingSystemAndAppLocationServicesState as check,
  getDeviceCoordinates,
} from './locationServices'

// Pressing at once matters: after a refusal only a button resolves the promise, so the check would
// otherwise never end. The alert about location services has no buttons, hence the optional
// chaining.
jest.mock('../dialogs/dialogs', () => ({
  // The user presses the first button.
  showAlert: jest.fn((_title, _message, buttons) => buttons?.[0].onPress()),
}))
/**
 * Jest moves the mock factories above the imports and accepts this outer variable in them because
 * its name starts with "mock".
 */
const mockDevice = {isIOS: false}
jest.mock('../device/operatingSystem', () => ({isIOS: () => mockDevice.isIOS}))
jest.mock('../device/deviceInformation', () => ({deviceInformation: {isTablet: false}}))
jest.mock('./location', () => ({
  location: {
    isEnabled: jest.fn(),
    readPermission: jest.fn(),
    requestPermission: jest.fn(),
    readLastKnownPosition: jest.fn(),
    readPosition: jest.fn(),
  },
}))

const mocked = jest.mocked(location)
const permission = (isGranted: boolean) =>
  ({status: isGranted ? 'granted' : 'denied', accuracy: 'fine'}) as const
const alerts = () => jest.mocked(showAlert).mock.calls.map(([, message]) => message)

// This empties the recorded calls but keeps the implementations, so showAlert goes on pressing its
// button.
beforeEach(() => jest.clearAllMocks())

// In the fourth row services are off, which gives one alert, yet the earlier permission still
// makes the answer true. The fifth adds the alert about the refusal, so two.
test.each([
  {isEnabled: true, isGranted: true, isGrantedNow: false, answer: true, alerts: 0},
  {isEnabled: true, isGranted: false, isGrantedNow: true, answer: true, alerts: 0},
  {isEnabled: true, isGranted: false, isGrantedNow: false, answer: false, alerts: 1},
  {isEnabled: false, isGranted: true, isGrantedNow: false, answer: true, alerts: 1},
  {isEnabled: false, isGranted: false, isGrantedNow: false, answer: false, alerts: 2},
])('%j', async ({isEnabled, isGranted, isGrantedNow, answer, alerts: count}) => {
  mocked.isEnabled.mockResolvedValue(isEnabled)
  mocked.readPermission.mockResolvedValue(permission(isGranted))
  mocked.requestPermission.mockResolvedValue(permission(isGrantedNow))
  expect(await check()).toBe(answer)
  expect(alerts()).toHaveLength(count)
})

test.each([
  [true, true, 'iPad'],
  [true, false, 'iPhone'],
  [false, true, 'tablet'],
  [false, false, 'phone'],
])('on iOS %j, on a tablet %j: the user looks at his %s', async (isIOS, isTablet, word) => {
  Object.assign(mockDevice, {isIOS})
  Object.assign(deviceInformation, {isTablet})
  mocked.isEnabled.mockResolvedValue(false)
  mocked.readPermission.mockResolvedValue(permission(true))
  await check()
  expect(alerts()).toEqual([expect.stringMatching(`services on your ${word}\\.$`)])
})

test('a position that the phone still knows is good enough', async () => {
  const known = {latitude: 1, longitude: 2, accuracy: null}
  // The first call finds a position and does not need readPosition. The second finds null and
  // falls back to it, so its failure reaches the caller.
  mocked.readLastKnownPosition.mockResolvedValueOnce(known).mockResolvedValueOnce(null)
  mocked.readPosition.mockRejectedValue(new Error('no fix'))
  expect(await getDeviceCoordinates()).toBe(known)
  await expect(getDeviceCoordinates()).rejects.toThrow('no fix')
})
