import type {Saga} from 'redux-saga'
import {call, delay, fork} from 'redux-saga/effects'

import {Logger} from '@/platform/logger/Logger'

/** Runs the task groups side by side. When a task fails anywhere in them, all start afresh. */
export function* keepRunning(groups: readonly Saga[], onFailure: (failure: unknown) => void) {
  while (true) {
    try {
      yield call(runTogether, groups)
      return
    } catch (failure) {
      onFailure(failure)
      Logger.unhandledError(failure)
    }
    // Without a pause, groups that fail as soon as they start would block everything else.
    yield delay(0)
  }
}

function* runTogether(groups: readonly Saga[]) {
  for (const group of groups) yield fork(group)
}
