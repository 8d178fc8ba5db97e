/*
 * Checks how typed and pasted text spreads over the six boxes.
 */
import {emptyBoxes, fillBoxes} from './lastDigits'

const typed = ['0', '0', '0', '', '', '']

// Joining hides empty boxes, so a cleared one shortens the result. The whole number has 15 digits
// and replaces all boxes, whatever the index.
test.each([
  ['a digit', typed, 3, '1', '0001'],
  ['a letter', typed, 3, 'x', '000'],
  ['nothing', typed, 1, '', '00'],
  ['two digits in a hurry', typed, 3, '10', '00010'],
  ['more than there are boxes left', typed, 4, '12345', '00012'],
  ['six digits that begin with zeros', emptyBoxes, 0, '000101', '000101'],
  ['a whole number', typed, 2, '35 045779 100010 1', '000101'],
])('%s', (_what, boxes, index, text, digits) =>
  expect(fillBoxes(boxes, index, text).join('')).toBe(digits),
)
