import {toSnapPoints} from './snapPoints'

test.each([
  ['on a phone', {windowHeight: 844, columns: 1}, [174, 422, 744]],
  ['beside the map', {windowHeight: 844, columns: 2}, [174, 744]],
  ['in a low window', {windowHeight: 340, columns: 1}, [174, 744]],
] as const)('%s', (_where, room, points) => {
  expect(toSnapPoints({lowest: 174, highest: 744, ...room})).toEqual(points)
})
