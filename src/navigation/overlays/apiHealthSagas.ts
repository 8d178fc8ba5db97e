import {all, call, fork, take} from 'redux-saga/effects'

import {PING} from '@/state/apiHealth/actions'
import {watchServiceHealth} from '@/state/apiHealth/sagas'
import {error, success} from '@/state/requests/actions'

import {ForwardNavigation} from '../commands/ForwardNavigation'
import {screenHost} from '../host/screenHost'

const BAR = 'NetworkConditionsBarOverlay'

export function* apiHealthSagas() {
  yield all([call(watchServiceHealth), fork(showBarWhileUnstable)])
}

/** Keeps the bar on the screen from the first probe that fails to the next that succeeds. */
function* showBarWhileUnstable() {
  while (true) {
    yield take(error(PING))
    try {
      yield call(ForwardNavigation.showOverlay, {component: {name: BAR, id: BAR}})
      yield take(success(PING))
    } finally {
      // A restart may have taken it away already.
      screenHost.dismissOverlay(BAR).catch(() => {})
    }
  }
}
