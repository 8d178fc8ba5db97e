import type {SagaIterator} from 'redux-saga'
import {call, take} from 'redux-saga/effects'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {screenHost} from '@/navigation/host/screenHost'
import type {OpenedComponent} from '@/navigation/rootLayout'
import {unlessItFails} from '@/platform/logger/unlessItFails'
import {PING} from '@/state/apiHealth/actions'
import {error, success} from '@/state/requests/actions'
import {RECONSTRUCTED} from '@/state/router/actions'

/** Keeps an overlay on the screen until the task is cancelled. */
export function* keepOverlay(overlay: OpenedComponent): SagaIterator<never> {
  const show = () => ForwardNavigation.showOverlay(overlay)
  try {
    while (true) {
      const shown: string | null = yield call(unlessItFails, show)
      // Without network even the overlay's own code may be missing. A rebuilt navigation tree begins without it.
      yield take(shown ? RECONSTRUCTED : [RECONSTRUCTED, success(PING), error(PING)])
    }
  } finally {
    void screenHost.dismissOverlay(overlay.component.id)
  }
}
