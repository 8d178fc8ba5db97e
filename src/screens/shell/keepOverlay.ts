import type {SagaIterator} from 'redux-saga'
import {call, race, take} from 'redux-saga/effects'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {fetchRemainingComponents} from '@/navigation/host/registeredComponents'
import {screenHost} from '@/navigation/host/screenHost'
import type {OpenedComponent} from '@/navigation/rootLayout'
import {unlessItFails} from '@/platform/logger/unlessItFails'
import {PING} from '@/state/apiHealth/actions'
import {error, success} from '@/state/requests/actions'
import {RECONSTRUCTED} from '@/state/router/actions'

/** Keeps an overlay on the screen until the task is cancelled. */
export function* keepOverlay(overlay: OpenedComponent): SagaIterator<never> {
  try {
    while (true) {
      // A rebuilt navigation tree begins without it, also one that is rebuilt while it is on its way.
      yield race([call(showUntilAnotherTry, overlay), take(RECONSTRUCTED)])
    }
  } finally {
    void screenHost.dismissOverlay(overlay.component.id)
  }
}

/** Without network even the overlay's own code may be missing. Then each probe of the service tries again. */
function* showUntilAnotherTry(overlay: OpenedComponent): SagaIterator<void> {
  // What the overlay is given belongs to the tree of this moment: the host must not wait for code after that.
  const code: null | undefined = yield call(unlessItFails, fetchRemainingComponents)
  const show = () => ForwardNavigation.showOverlay(overlay)
  const shown: string | null = code === null ? null : yield call(unlessItFails, show)
  yield take(shown ? RECONSTRUCTED : [success(PING), error(PING)])
}
