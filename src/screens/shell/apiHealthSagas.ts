import type {SagaIterator} from 'redux-saga'
import {all, call, fork, race, take} from 'redux-saga/effects'

import {keepOverlay} from '@/navigation/commands/keepOverlay'
import {screen} from '@/navigation/rootLayout'
import {PING} from '@/state/apiHealth/actions'
import {watchServiceHealth} from '@/state/apiHealth/sagas'
import {error, success} from '@/state/requests/actions'

export function* apiHealthSagas() {
  yield all([call(watchServiceHealth), fork(showBarWhileUnstable)])
}

/** Shows the bar from the first failed ping until the next successful one. */
function* showBarWhileUnstable(): SagaIterator<void> {
  while (true) {
    yield take(error(PING))
    yield race([call(keepOverlay, screen('NetworkConditionsBarOverlay')), take(success(PING))])
  }
}
