import {findSnapshotIndex} from './findSnapshotIndex'

test.each([
  {times: [10, 20, 30, 40], time: 20, index: 1},
  {times: [10, 20, 30, 40], time: 29, index: 1},
  {times: [10, 20, 30, 40], time: 99, index: 3},
  {times: [10, 20, 30, 40], time: 5, index: 0},
  {times: [10, 20, 30], time: 30, index: 2},
  {times: [10], time: 99, index: 0},
])('at $time of $times it is number $index', ({index, time, times}) => {
  expect(findSnapshotIndex(times, time)).toBe(index)
})
