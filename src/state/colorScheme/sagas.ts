import {eventChannel, type SagaIterator} from 'redux-saga'
import {put, take} from 'redux-saga/effects'

import {appearance} from '@/platform/appearance/appearance'
import {appState} from '@/platform/appState/appState'

import type {Action} from '../requests/actions'
import {setColorScheme} from './actions'

/** iOS switches the appearance back and forth to take pictures of an application in the background. These
 * changes are ignored, and the appearance is read again on return. */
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

/** Keeps the phone's appearance in the store. */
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
