import {type HistoryStep, planHistoryMove} from './planHistoryMove'

/** "A1" is a screen over vehicle A, "-" means no vehicle, and a bracket marks another account. */
const step = (text: string): HistoryStep => ({
  subject: text[0] === '-' ? null : text[0]!,
  depth: Number(text[1] ?? 0),
  owner: text.endsWith(')') ? 'other' : 'me',
})
const steps = (text: string) => text.split(' ').filter(Boolean).map(step)

test.each([
  ['the first place', '', 'A', 'next', 'A'],
  ['another vehicle', 'A', 'B', 'next', 'A B'],
  ['a vehicle that was looked at before', 'A B', 'A', 'next', 'A B A'],
  ['the first vehicle after none', '-', 'A', 'same', 'A'],
  ['the sign-in over nothing', '-', '-1', 'same', '-1'],
  ['no vehicle for a moment', 'A', '-', 'same', '-'],
  ['a screen', 'A B', 'B1', 'next', 'A B B1'],
  ['two screens at once', 'A', 'A2', 'next', 'A A2'],
  ['a screen in place of another', 'A A1', 'B1', 'same', 'A B1'],
  ['a closed screen', 'A A1', 'A', 'earlier', 1],
  ['several closed at once', 'A B B1 B2 B3', 'B', 'earlier', 3],
  ['the upper of two that came at once', 'A A2', 'A1', 'earlier', 1],
  ['what another account has seen', 'A) B)', 'A', 'earlier', 2],
])('%s', (_, trail, place, to, expected) => {
  expect(planHistoryMove(steps(trail), step(place))).toEqual(
    typeof expected === 'number' ? {to, entries: expected} : {to, trail: steps(expected)},
  )
})
