import {setTimeout as pause} from 'node:timers/promises'

import type {Callable} from './Engine'

/** In milliseconds. */
const FRAME = 16

/** For tests. One that has run out of time still waits for something, and would keep the process from its end. */
export const wait = (milliseconds: number) => pause(milliseconds, undefined, {ref: false})

/** The timers and frames of the application, which stand still while the phone shows something else. */
export function createTimers(run: (job: Callable, ...given: unknown[]) => void) {
  const timers = new Map<number, NodeJS.Timeout>()
  /** What was due while the application was away. */
  const held = new Map<number, () => void>()
  let isAway = false
  let isOver = false
  let lastId = 0

  const starting =
    (start: typeof setTimeout | typeof setInterval) =>
    (job: Callable, delay?: number, ...given: unknown[]) => {
      const id = ++lastId
      if (isOver) return id
      const act = () => run(job, ...given)
      const isDue = () => (isAway ? void held.set(id, act) : act())
      // None of them keeps the process from its end.
      timers.set(id, start(isDue, delay).unref())
      return id
    }
  const startTimeout = starting(setTimeout)
  function stop(id: number) {
    clearTimeout(timers.get(id))
    timers.delete(id)
    held.delete(id)
  }

  return {
    setTimeout: startTimeout,
    setInterval: starting(setInterval),
    requestFrame: (draw: Callable) => startTimeout(() => draw(performance.now()), FRAME),
    stop,
    leave() {
      isAway = true
    },
    comeBack() {
      isAway = false
      const due = [...held.values()]
      held.clear()
      for (const act of due) act()
    },
    /** Otherwise the application would go on for as long as the process does. */
    end() {
      isOver = true
      for (const id of timers.keys()) stop(id)
    },
  }
}
