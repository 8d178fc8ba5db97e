import {showAlert} from '@/platform/dialogs/dialogs'

import {showConditionalVehicleErrorAlert} from './showConditionalVehicleErrorAlert'

jest.mock('@/platform/dialogs/dialogs', () => ({showAlert: jest.fn()}))

test.each([
  ['a vehicle that is gone', {status: 404, data: null}, false],
  ['a vehicle of others', {status: 403, data: {reason: 'VEHICLE_NOT_FOUND'}}, false],
  ['another refusal', {status: 403, data: {reason: 'READ_ONLY'}}, true],
  ['a failing service', {status: 500, data: 'no'}, true],
  ['no answer at all', undefined, true],
])('%s', (_what, response, isShown) => {
  jest.mocked(showAlert).mockClear()
  showConditionalVehicleErrorAlert({
    responseError: {response: response && {...response, headers: {}}},
    message: 'Unable to save Geo-Zone. Please try again.',
  })
  expect(jest.mocked(showAlert).mock.calls.map(([title, message]) => [title, message])).toEqual(
    isShown ? [['Oops!', 'Unable to save Geo-Zone. Please try again.']] : [],
  )
})
