/*
 * Checks the conversions between hex codes, HSV records and the text for animated styles, and the
 * comparison that decides whether a swatch counts as picked.
 */
import {hexToHsv, hsvToHex, hsvToHslStringWorklet, isSameColorWorklet} from './hsvColor'

// The last hue is not a round 210 because 7f is 127 of 255, a little less than half: 60 * (4 - 127
// / 255) is about 210.12.
test.each([
  ['#000000', {h: 0, s: 0, v: 0}, 'hsl(0, 0%, 0%)'],
  ['#ffffff', {h: 0, s: 0, v: 1}, 'hsl(0, 0%, 100%)'],
  ['#ff0000', {h: 0, s: 1, v: 1}, 'hsl(0, 100%, 50%)'],
  ['#007fff', {h: 210.11764705882354, s: 1, v: 1}, 'hsl(210.11764705882354, 100%, 50%)'],
])('%s', (text, color, drawn) => {
  const read = hexToHsv(text)
  expect(read).toEqual({...color, a: 1})
  expect(hsvToHslStringWorklet(read)).toBe(drawn)
  expect(hsvToHex(read)).toBe(text)
})

test('every colour is written as it was read, in small letters', () => {
  for (const text of ['#1F69F2', '#CF0A2C', '#81B81A', '#805A96', '#FF951F', '#010203', '#FDFEFF'])
    expect(hsvToHex(hexToHsv(text))).toBe(text.toLowerCase())
  expect(hsvToHex(hexToHsv('#abc'))).toBe('#aabbcc')
  // Both ends of the slider are red.
  expect(hsvToHex({h: 360, s: 1, v: 1, a: 1})).toBe('#ff0000')
})

test('a colour is drawn without exponents, and compared to two decimals', () => {
  expect(hsvToHslStringWorklet({h: 1e-9, s: 0, v: 1e-9, a: 1})).toBe('hsl(0, 0%, 0%)')
  const blue = hexToHsv('#1F69F2')
  expect(isSameColorWorklet(blue, {...blue, h: blue.h + 1e-4, s: blue.s - 1e-4})).toBe(true)
  // A difference of 0.02 is larger than one step of two decimals, so rounding cannot hide it.
  expect(isSameColorWorklet(blue, {...blue, h: blue.h + 0.02})).toBe(false)
  // Both round to 1.01; multiplying 1.005 by 100 as a number would give 1 for the first.
  expect(isSameColorWorklet({...blue, s: 1.005}, {...blue, s: 1.01})).toBe(true)
})
