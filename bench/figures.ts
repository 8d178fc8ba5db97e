import {setTimeout as wait} from 'node:timers/promises'

import type {Sample, Subject} from './subject'

const ROUNDS = 4
const ROUND_DURATION = 3000

/** Measures two pages alternately, so that other load on the machine affects both. `act` can use them
 * meanwhile. */
export async function measureInTurns(
  first: Subject,
  second: Subject,
  act: (subject: Subject, duration: number) => Promise<void> = async () => {},
): Promise<[Sample[], Sample[]]> {
  const turns: [Subject, Sample[]][] = [
    [first, []],
    [second, []],
  ]
  for (const [subject] of turns) subject.pause()
  for (let round = 0; round < ROUNDS; round++) {
    for (const [subject, samples] of turns) {
      subject.resume()
      await wait(1000)
      const [sample] = await Promise.all([
        subject.measure(ROUND_DURATION),
        act(subject, ROUND_DURATION),
      ])
      samples.push(sample)
      subject.pause()
    }
  }
  for (const [subject] of turns) subject.resume()
  return [turns[0]![1], turns[1]![1]]
}

export function describe(samples: readonly Sample[]) {
  const frames = samples.flatMap(sample => sample.frames)
  const seconds = sum(frames) / 1000
  const total = (key: 'busy' | 'longTasks' | 'script') => sum(samples.map(sample => sample[key]))
  return [
    `${(frames.length / seconds).toFixed()} frames/s`,
    `${atPart(0.5, frames).toFixed()} ms each`,
    `95% within ${atPart(0.95, frames).toFixed()}`,
    `longest ${Math.max(...frames).toFixed()}`,
    `tasks over 50 ms: ${total('longTasks')}`,
    `main thread ${(total('busy') / seconds).toFixed()} ms/s`,
    `script ${(total('script') / seconds).toFixed()} ms/s`,
  ].join(', ')
}

export const busyAFrame = (samples: readonly Sample[]) =>
  sum(samples.map(({busy}) => busy)) / sum(samples.map(({frames}) => frames.length))

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0)

export const atPart = (part: number, numbers: readonly number[]) =>
  [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length * part)] ?? Number.NaN
