// From Node.js itself: tests of the application run the service where these are a browser's.
import {clearTimeout, setTimeout} from 'node:timers'

/** The one source of time, so that a test can let an hour pass in a moment. */
export type Clock = {
  now(): number
  /** Runs `task` once after `delay` milliseconds; the answer cancels it. */
  after(delay: number, task: () => void): () => void
}

export const systemClock: Clock = {
  now: () => Date.now(),
  after(delay, task) {
    // A closed service must not keep the process alive for planned tasks.
    const timer = setTimeout(task, delay).unref()
    return () => clearTimeout(timer)
  },
}

type ManualClock = Clock & {advance(milliseconds: number): void}

export function createManualClock(start: string | number): ManualClock {
  let now = new Date(start).getTime()
  const waiting = new Set<{due: number; task: () => void}>()

  const next = (until: number) => {
    const due = [...waiting].filter(entry => entry.due <= until)
    return due.sort((one, other) => one.due - other.due)[0]
  }

  return {
    now: () => now,
    after(delay, task) {
      const entry = {due: now + delay, task}
      waiting.add(entry)
      return () => waiting.delete(entry)
    },
    advance(milliseconds) {
      const until = now + milliseconds
      for (let entry = next(until); entry; entry = next(until)) {
        waiting.delete(entry)
        now = entry.due
        entry.task()
      }
      now = until
    },
  }
}

export const toIso = (time: number) => new Date(time).toISOString()
