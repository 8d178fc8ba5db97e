import {findRegion, formatPhoneNumber, isPhoneNumber} from './phoneNumber'

test.each([
  ['typed digit by digit, nothing yet', '312555', '312555'],
  ['complete', '3125550123', '+1 312-555-0123'],
  ['pasted as people write it', '(312) 555-0123', '+1 312-555-0123'],
  ['with its country', '1 312 555 0123', '+1 312-555-0123'],
  ['in the digits of an Arabic keyboard', '٣١٢٥٥٥٠١٢٣', '+1 312-555-0123'],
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
  ['en-US', '312-555-0123', true],
  ['en-US', '312-555-012', false],
  ['en-US', 'Ana', false],
  ['en-GB', '020 7946 0018', true],
  ['en-GB', '312-555-0123', false],
  // The service may send these while the user has not chosen a locale.
  ['us-en', '312-555-0123', true],
  [undefined, '312-555-0123', true],
])('for the locale %s, %s is a phone number: %s', (locale, number, isOne) => {
  expect(isPhoneNumber(number, findRegion(locale))).toBe(isOne)
})

// Indian mobile numbers have ten digits too, and with another first digit they are valid American ones.
test.each([
  ['en-IN', '9876543210', '+91 98765 43210'],
  ['de-DE', '015123456789', '+49 1512 3456789'],
  ['en-TT', '8682911234', '+1 868-291-1234'],
])('for the locale %s, %s typed digit by digit becomes %s', (locale, digits, shown) => {
  const region = findRegion(locale)
  const type = (text: string, digit: string) => formatPhoneNumber(text + digit, region)
  expect([...digits].reduce(type, '')).toBe(shown)
})
