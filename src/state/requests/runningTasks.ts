import type {Task} from 'redux-saga'
import {cancel, fork} from 'redux-saga/effects'

import type {Action} from './actions'

interface RunningTask {
  action: Action
  task?: Task
}

/** Keeps tasks that each work on one action, and the latest one for each key. */
export function createRunningTasks() {
  const all = new Set<RunningTask>()
  const latest = new Map<string, RunningTask>()

  return {
    latest: latest as ReadonlyMap<string, RunningTask>,

    *start<Started extends Action>(
      key: string,
      action: Started,
      work: (action: Started) => Generator,
    ) {
      const running: RunningTask = {action}
      all.add(running)
      latest.set(key, running)
      running.task = yield fork(function* () {
        try {
          yield* work(action)
        } finally {
          all.delete(running)
          if (latest.get(key) === running) latest.delete(key)
        }
      })
    },

    find: (isMeant: (action: Action) => boolean) =>
      [...all].flatMap(({action, task}) => (task && isMeant(action) ? [task] : [])),

    *cancelLatest(key: string) {
      const task = latest.get(key)?.task
      if (task) yield cancel(task)
    },

    /** Also cancels tasks that are no longer the latest for their key. */
    *cancelAll(isSpared: (action: Action) => boolean) {
      for (const {action, task} of all) {
        if (task && !isSpared(action)) yield cancel(task)
      }
    },
  }
}
