import {eventChannel, type SagaIterator} from 'redux-saga'
import {put, take} from 'redux-saga/effects'

import {appearance} from '@/platform/appearance/appearance'
import {appState} from '@/platform/appState/appState'

import type {Action} from '../requests/actions'
import {setColorScheme} from './actions'

/** iOS changes the appearance to and fro while it takes its pictures of an application in the
 * background. So those changes are passed over, and the appearance is read again on return. */
function followAppearance(emit: (action: Action) => void) {
  const endChanges = appearance.onChange(scheme => {
    if (appState.current() !== 'background') emit(setColorScheme(scheme))
  })
  const endReturns = appState.onChange(() => emit(setColorScheme(appearance.current())))
  return () => {
    endChanges()
    endReturns()
  }
}

/** Keeps the store at the appearance of the phone. */
export function* colorSchemeSagas(): SagaIterator<void> {
  const changes = eventChannel(followAppearance)
  try {
    while (true) {
      const change: Action = yield take(changes)
      yield put(change)
    }
  } finally {
    changes.close()
  }
}
