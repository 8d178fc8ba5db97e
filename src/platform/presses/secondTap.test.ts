import {isMistaken, type Tap, type Thing} from './secondTap'

const save: Thing = {control: 1, words: 'Save'}
const remove: Thing = {control: 2, words: 'Delete'}
const enable: Thing = {control: 3, words: 'Enable All'}
const disable: Thing = {...enable, words: 'Disable All'}

/** A tap at a time, and what lay there. */
const tap = (time: number, thing?: Thing, rest: Partial<Tap> = {}): Tap => ({
  ...{x: 100, y: 100, time, seenAt: Number.POSITIVE_INFINITY, thingAt: () => thing},
  ...rest,
})
const first = (thing: Thing, rest?: Partial<Tap>) => tap(0, thing, {seenAt: 20, ...rest})

test.each<[string, Tap, Thing, Tap[], boolean]>([
  ['the only tap', tap(0, save), save, [], false],
  ['a tap on what a live message has changed', tap(0, save), remove, [], false],
  ['a second tap on the same', tap(120, save), save, [first(save)], false],
  ['a second tap on what has appeared', tap(120, remove), remove, [first(save)], true],
  ['a second tap on what says something else', tap(120, disable), disable, [first(enable)], true],
  ['a tap on what could be seen', tap(520, remove), remove, [first(save)], false],
  ['a tap on what was drawn late', tap(520, remove), remove, [first(save, {seenAt: 300})], true],
  ['a tap before anything was drawn', tap(900, remove), remove, [tap(0, save)], true],
  ['a tap beside what was pressed', tap(120, remove, {x: 130}), remove, [first(save)], false],
  ['a tap on what nobody has looked at', tap(120, remove), remove, [tap(0)], false],
  // On a busy page both fingers come down before the first press acts.
  ['a second tap that came down early', tap(120, save), remove, [first(save, {seenAt: 300})], true],
  [
    'a tap elsewhere that came down early',
    tap(120, save, {x: 300}),
    remove,
    [first(save, {seenAt: 300})],
    true,
  ],
])('%s', (_what, later, now, others, mistaken) => {
  expect(isMistaken(later, now, others)).toBe(mistaken)
})
