import {normalizeHex} from './normalizeHex'

test.each([
  ['1f69f2', '#1f69f2'],
  ['#ab#cd ef12', '#abcdef'],
  ['#1f69f27', '#1f69f2'],
  ['#a1f69f2', '#a1f69f'],
  ['', '#'],
])('%s becomes %s', (typed, shown) => {
  expect(normalizeHex(typed)).toBe(shown)
})
