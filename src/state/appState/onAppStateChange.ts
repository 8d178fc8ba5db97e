import {eventChannel, type SagaIterator} from 'redux-saga'
import {call, takeLatest} from 'redux-saga/effects'

import {appState} from '@/platform/appState/appState'
import type {ApplicationState} from '@/platform/appState/appState.types'

/** "unknown" before the first change that was seen. */
type PreviousState = ApplicationState | 'unknown'

type Handler = (state: ApplicationState, previous: PreviousState) => SagaIterator<void>

/** Makes a task that handles each new state of the application. What it still does for the state before
 * is ended. The last state outlives the task: after a restart it goes on where it was. */
export function onAppStateChange(initial: PreviousState, handler: Handler) {
  let last = initial

  const subscribe = (emit: (states: [ApplicationState, PreviousState]) => void) =>
    appState.onChange(state => {
      if (state === last) return
      const previous = last
      last = state
      emit([state, previous])
    })

  return function* (): SagaIterator<void> {
    const changes = eventChannel(subscribe)
    try {
      yield call(function* () {
        yield takeLatest(changes, ([state, previous]) => handler(state, previous))
      })
    } finally {
      changes.close()
    }
  }
}
