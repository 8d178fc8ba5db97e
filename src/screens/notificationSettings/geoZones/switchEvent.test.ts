import {switchEvent} from './switchEvent'

test.each([
  ['a second one is added', ['EXIT'], 'ENTER', true, ['EXIT', 'ENTER']],
  ['one of two goes', ['ENTER', 'EXIT'], 'ENTER', false, ['EXIT']],
  ['leaving takes over from entering', ['ENTER'], 'ENTER', false, ['EXIT']],
  ['entering takes over from leaving', ['EXIT'], 'EXIT', false, ['ENTER']],
] as const)('%s', (_, events, event, isOn, expected) => {
  expect(switchEvent(events, event, isOn)).toEqual(expected)
})
