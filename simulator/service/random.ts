import {createHash} from 'node:crypto'

/** The same seed gives the same numbers, from 0 up to but not including 1. */
export type Random = () => number

export function createRandom(seed: number): Random {
  let state = seed | 0
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }
}

export const pick = <T>(random: Random, choices: readonly [T, ...T[]]): T =>
  choices[Math.floor(random() * choices.length)] ?? choices[0]

/**
 * 24 hexadecimal digits that begin with a letter: an id that looks like a whole number would be
 * moved to the front when the application keeps records by id.
 */
const toId = (digits: string) =>
  `${'abcdef'[Number.parseInt(digits[0] ?? '0', 16) % 6]}${digits.slice(1, 24)}`

export function createIds(random: Random) {
  return () => {
    let digits = ''
    while (digits.length < 24) digits += Math.floor(random() * 16).toString(16)
    return toId(digits)
  }
}

/** Random numbers of its own for each name, so that one part of the seed never shifts another. */
export const createNamedRandom = (name: string) =>
  createRandom(createHash('sha256').update(name).digest().readInt32BE())

/** The id of a seeded record: it stays the same when other records are added around it. */
export const namedId = (name: string) => toId(createHash('sha256').update(name).digest('hex'))
