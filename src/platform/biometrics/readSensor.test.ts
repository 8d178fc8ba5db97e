import {isSensorAvailable} from '@sbaiahmed1/react-native-biometrics'

import type {Biometrics} from './biometrics.types'

const mockDevice = {isIOS: false}
jest.mock('../device/operatingSystem', () => ({isIOS: () => mockDevice.isIOS}))
jest.mock('@sbaiahmed1/react-native-biometrics', () => ({
  isSensorAvailable: jest.fn(),
  BiometricStrength: {Weak: 'weak', Strong: 'strong'},
}))
const {biometrics}: {biometrics: Biometrics} = jest.requireActual('./biometrics.ts')

const strong = {available: true, biometryType: 'Biometrics', biometricStrength: 'strong'}
const none = {available: false, biometryType: 'None'}

test.each([
  {phone: 'Android with a strong sensor', sensor: strong, answer: 'Biometrics'},
  {phone: 'Android with a weak one', sensor: {...strong, biometricStrength: 'weak'}},
  {phone: 'Android with a PIN', sensor: none},
  {
    phone: 'iPhone with Face ID',
    sensor: {available: true, biometryType: 'FaceID'},
    answer: 'FaceID',
  },
  {phone: 'iPhone with a passcode', sensor: none, answer: 'Passcode'},
  {phone: 'iPhone that anybody can open', sensor: {...none, isDeviceSecure: false}},
])('$phone', async ({phone, sensor, answer}) => {
  mockDevice.isIOS = phone.startsWith('iPhone')
  jest
    .mocked(isSensorAvailable as () => Promise<object>)
    .mockResolvedValue({isDeviceSecure: true, ...sensor})
  expect(await biometrics.readSensor()).toEqual(
    answer ? {available: true, biometryType: answer} : {available: false},
  )
})
