import {trimCountry} from './trimCountry'

test.each([
  ['1 Main St, Springfield, USA', '1 Main St, Springfield'],
  ['Toronto, ON, Canada ', 'Toronto, ON'],
  ['Paris, France', 'Paris, France'],
  ['USA, Springfield', 'USA, Springfield'],
  ['USA', ''],
  [undefined, ''],
])('%s becomes %s', (address, trimmed) => {
  expect(trimCountry(address)).toBe(trimmed)
})
