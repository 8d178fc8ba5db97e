import {averageHeading} from './averageHeading'

test.each([
  [[350, 352, 354], 352],
  [[0, 359], 0],
  [[359, 0], 0],
  [[2, 354], 358],
  [[90], 90],
  [[200, 180, 190, 185, 195], 190],
])('%j points to %i', (headings, average) => {
  expect(averageHeading(headings)).toBe(average)
})
