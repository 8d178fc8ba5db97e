/*
 * Checks the window arithmetic without rendering anything: where the window opens, how it follows
 * a path of cards, and how each dot looks through it.
 */
import {findDotLook, firstWindow, nextWindow} from './dotWindow'

// The first card of a path goes to firstWindow and the later ones to nextWindow. From card 0 to 6
// is a jump, so the window becomes 6 - 3 = 3; from 12 back to 9 it becomes 9 - 1 = 8.
test.each([
  {count: 8, path: [0, 1, 2, 3, 4, 5, 6, 7], windows: [0, 0, 0, 0, 1, 2, 3, 3]},
  {count: 8, path: [7, 6, 5, 4, 3, 2, 1, 0], windows: [3, 3, 3, 3, 2, 1, 0, 0]},
  {count: 8, path: [5], windows: [2]},
  {count: 8, path: [0, 6], windows: [0, 3]},
  {count: 8, path: [2, 7, 0], windows: [0, 3, 0]},
  {count: 20, path: [12, 9], windows: [9, 8]},
  {count: 3, path: [0, 1, 2, 0], windows: [0, 0, 0, 0]},
])(
  'of $count dots the window shows, at cards $path, those from $windows',
  ({count, path, windows}) => {
    const [start = 0, ...others] = path
    const seen = [firstWindow(start, count)]
    others.forEach((current, step) => {
      // others starts at the second card, so path[step] is the card before current and seen[step]
      // the window it had.
      seen.push(nextWindow(seen[step]!, path[step]!, current, count))
    })
    expect(seen).toEqual(windows)
  },
)

test('dots come back into view when most vehicles are gone', () => {
  expect(nextWindow(3, 2, 2, 3)).toBe(0)
})

test('the dot of a new vehicle comes into view when the strip has turned to it', () => {
  expect(nextWindow(3, 8, 8, 9)).toBe(4)
})

test.each([
  // One character for each dot: full, small, or out of view.
  [0, 3, 'OOO'],
  [0, 6, 'OOOOo.'],
  [1, 6, '.oOOOO'],
  [2, 9, '..oOOOo..'],
])('through window %d of %d dots are seen as %s', (window, count, seen) => {
  const looks = Array.from({length: count}, (_, index) => findDotLook(window, index, count))
  expect(
    looks.map(({scale, opacity}) => (opacity === 0 ? '.' : scale < 1 ? 'o' : 'O')).join(''),
  ).toBe(seen)
})

test('a dot grows as the window glides over it', () => {
  const {scale, opacity} = findDotLook(0.5, 5, 8)
  expect([scale, opacity]).toEqual([0.65, 0.5])
})
