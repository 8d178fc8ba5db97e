import type {SagaIterator} from 'redux-saga'
import {call, race, take} from 'redux-saga/effects'

import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {PING} from '@/state/apiHealth/actions'
import {error, success} from '@/state/requests/actions'
import {RECONSTRUCTED} from '@/state/router/actions'

import {fetchRemainingComponents} from '../host/registeredComponents'
import {screenHost} from '../host/screenHost'
import type {OpenedComponent} from '../rootLayout'
import {ForwardNavigation} from './ForwardNavigation'

/** Keeps an overlay on the screen until the task is cancelled. */
export function* keepOverlay(overlay: OpenedComponent): SagaIterator<never> {
  try {
    while (true) {
      // Rebuilding the screens removes the overlay, even while it is being shown.
      yield race([call(showUntilAnotherTry, overlay), take(RECONSTRUCTED)])
    }
  } finally {
    void screenHost.dismissOverlay(overlay.component.id)
  }
}

/** Without network, the overlay's code may be missing. Each ping then tries again. */
function* showUntilAnotherTry(overlay: OpenedComponent): SagaIterator<void> {
  // Nothing stops a command that waits for the code, and the overlay may be closed meanwhile.
  const code: null | undefined = yield call(nullIfItFails, fetchRemainingComponents)
  const show = () => ForwardNavigation.showOverlay(overlay)
  const shown: string | null = code === null ? null : yield call(nullIfItFails, show)
  yield take(shown ? RECONSTRUCTED : [success(PING), error(PING)])
}
