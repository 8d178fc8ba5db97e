import {findHint} from './findHint'

const SPELLING = 'Check your spelling.'
const CASE = 'Make sure you type in UPPERCASE.'

test.each([
  ['D', ''],
  ['DEL', ''],
  ['DELETE', ''],
  ['', SPELLING],
  ['DELETED', SPELLING],
  ['DELETE ', SPELLING],
  ['ELETE', SPELLING],
  ['x', SPELLING],
  ['1', SPELLING],
  ['del', CASE],
  ['Dele', CASE],
  ['lete', CASE],
])('"%s" gives the hint "%s"', (text, hint) => {
  expect(findHint(text)).toBe(hint)
})
