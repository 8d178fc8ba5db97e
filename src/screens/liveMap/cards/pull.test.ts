/*
 * Replays recorded heights of the cards through followPull, handing each moment its predecessor
 * and the state reached so far, and counts how often the state becomes 'over'.
 */
import {followPull} from './pull'

test.each([
  [
    'cards that are pulled up and let go',
    [
      [350, 370],
      [360, 370],
      [400, 370],
      [380, 370],
      [365, 370],
    ],
    1,
  ],
  [
    'two pulls',
    [
      [350, 370],
      [400, 370],
      [350, 370],
      [400, 370],
      [350, 370],
    ],
    2,
  ],
  [
    'cards that are hardly lifted',
    [
      [350, 370],
      [369, 370],
      [350, 370],
    ],
    0,
  ],
  [
    'cards that need less height',
    [
      [350, 370],
      [350, 335],
      [340, 335],
      [315, 335],
    ],
    0,
  ],
])('%s', (_, moments, pulls) => {
  const seen = moments.map(([height = 0, limit = 0]) => ({height, limit}))
  let pull: ReturnType<typeof followPull> = 'none'
  const states = seen.map((moment, index) => {
    // The first moment has no predecessor and gives 'none'. From 360 to 400 the limit 370 is
    // crossed and gives 'up', and 365 then gives 'over'.
    pull = followPull(pull, moment, seen[index - 1] ?? null)
    return pull
  })
  expect(states.filter(state => state === 'over')).toHaveLength(pulls)
})
