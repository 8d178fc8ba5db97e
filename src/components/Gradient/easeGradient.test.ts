import {easeGradient} from './easeGradient'

const [black, grey, white] = [{color: '#000000'}, {color: '#808080'}, {color: '#FFFFFF'}]

test.each([
  ['two stops', {0: black, 1: white}, 14, 0],
  ['stops in any order', {1: white, 0.5: grey, 0: black}, 28, 1],
  ['a single stop', {0: black}, 0, 0],
])('%s', (_what, colorStops, count, shared) => {
  const {colors, locations} = easeGradient({colorStops})
  expect([colors.length, locations.length]).toEqual([count, count])
  expect(locations).toEqual([...locations].sort((a, b) => a - b))
  expect(locations.length - new Set(locations).size).toBe(shared)
  if (count > 0) {
    expect([colors[0], colors.at(-1)]).toEqual(['rgba(0, 0, 0, 1)', 'rgba(255, 255, 255, 1)'])
  }
})
