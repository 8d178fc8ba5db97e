import {formatPhoneNumber, phoneNumberValidationTest} from './phoneNumber'

test.each([
  ['typed digit by digit, nothing yet', '312555', '312555'],
  ['complete', '3125550123', '+1 312-555-0123'],
  ['pasted as people write it', '(312) 555-0123', '+1 312-555-0123'],
  ['with its country', '1 312 555 0123', '+1 312-555-0123'],
  ['from elsewhere', '+447700900123', '+44 7700 900123'],
  ['without its last digit', '+1 312-555-012', '+1 312-555-012'],
  ['without one in the middle', '+1 312-55-0123', '+1 312-55-0123'],
  ['with that one typed again', '+1 312-955-0123', '+1 312-955-0123'],
  ['with one too many', '+1 312-5555-0123', '+1 312-5555-0123'],
  ['emptied', '', ''],
])('%s', (_what, typed, shown) => {
  expect(formatPhoneNumber(typed, 'US')).toBe(shown)
})

test.each([
  ['US', undefined, true],
  ['US', '', true],
  ['US', '312-555-0123', true],
  ['US', '312-555-012', false],
  ['US', 'Ana', false],
  ['GB', '020 7946 0018', true],
  ['GB', '312-555-0123', false],
  // Before the first sign-in no region is known.
  [undefined, '+1 312-555-0123', true],
  [undefined, '312-555-0123', false],
])('in the region %s, %s passes: %s', (region, number, passes) => {
  expect(phoneNumberValidationTest(region)(number)).toBe(passes)
})
