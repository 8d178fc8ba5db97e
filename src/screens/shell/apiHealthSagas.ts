import {all, call, fork, take} from 'redux-saga/effects'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {screenHost} from '@/navigation/host/screenHost'
import {screen} from '@/navigation/rootLayout'
import {unlessItFails} from '@/platform/logger/unlessItFails'
import {PING} from '@/state/apiHealth/actions'
import {watchServiceHealth} from '@/state/apiHealth/sagas'
import {type Action, error, success} from '@/state/requests/actions'
import {RECONSTRUCTED} from '@/state/router/actions'

const BAR = 'NetworkConditionsBarOverlay'

export function* apiHealthSagas() {
  yield all([call(watchServiceHealth), fork(showBarWhileUnstable)])
}

const showBar = () => ForwardNavigation.showOverlay(screen(BAR))

/** Keeps the bar on the screen from the first probe that fails to the next that succeeds. */
function* showBarWhileUnstable() {
  while (true) {
    yield take(error(PING))
    try {
      yield* showBarInEveryTree()
    } finally {
      void screenHost.dismissOverlay(BAR)
    }
  }
}

/** A rebuilt navigation tree begins without the bar, and the network is no better for it. */
function* showBarInEveryTree() {
  let change: Action
  do {
    // Without network even the bar's own code may be missing. Then the next probe that fails asks again.
    const shown: string | null = yield call(unlessItFails, showBar)
    if (!shown) return
    change = yield take([success(PING), RECONSTRUCTED])
  } while (change.type === RECONSTRUCTED)
}
