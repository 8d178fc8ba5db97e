import {FREE_DEVICES} from '../../../simulator/seed/devices'
import {signedInApplication} from '../../../test/startSignedIn'
import {deviceLookup} from './actions'

const application = signedInApplication()

test.each([
  [FREE_DEVICES.free.serialNumber, 'success'],
  ['QV00000000', 'error'],
])('a search for the device %s ends with %s', async (searchString, outcome) => {
  expect(await application().send(deviceLookup({searchString}))).toBe(outcome)
})
