import {eventChannel, type SagaIterator} from 'redux-saga'
import {call, takeLatest} from 'redux-saga/effects'

import {appState} from '@/platform/appState/appState'
import type {ApplicationState} from '@/platform/appState/appState.types'

/** "unknown" until the first change. */
type PreviousState = ApplicationState | 'unknown'

type Handler = (state: ApplicationState, previous: PreviousState) => SagaIterator<void>

/** Makes a task that runs the handler for each new state of the application, and ends what it still does for
 * the previous one. The last state is remembered when the task is restarted. */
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
