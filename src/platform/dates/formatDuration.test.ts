import {formatDuration} from './formatDuration'

test.each([
  [0, 0, 0, '0 seconds'],
  [0, 0, 45, '45 seconds'],
  [0, 1, 0, '1 minute'],
  [0, 3, 1, '3 minutes 1 second'],
  [1, 2, 5, '1 hour 2 minutes'],
  [1, 0, 10, '1 hour'],
  [1, 59, 40, '2 hours'],
])('%i h %i min %i s', (hours, minutes, seconds, text) => {
  expect(formatDuration(((hours * 60 + minutes) * 60 + seconds) * 1000)).toBe(text)
})
