import {eventChannel, type SagaIterator} from 'redux-saga'
import {call, select, takeEvery, takeLatest} from 'redux-saga/effects'

import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {hostState} from '@/navigation/host/hostState'
import {screen} from '@/navigation/rootLayout'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {onShake} from '@/platform/shake/shake'
import {LAUNCHED} from '@/state/app/actions'
import type {RootState} from '@/state/rootReducer'

const sheet = screen('BugReportingBottomCardSheetOverlay')

const showSheet = () => ForwardNavigation.showOverlay(sheet)

/** Opens the feedback sheet when the phone is shaken, if the user has switched that on. */
export function* bugReportingSagas(): SagaIterator<void> {
  yield takeLatest(LAUNCHED, function* (): SagaIterator<void> {
    const shakes = eventChannel<true>(emit => onShake(() => emit(true)))
    yield takeEvery(shakes, offerSheet)
  })
}

function* offerSheet(): SagaIterator<void> {
  const isWanted: boolean = yield select(({bugReporting}: RootState) => bugReporting.shakeToInvoke)
  const isOpen = hostState().tree.overlays.some(({id}) => id === sheet.component.id)
  if (isWanted && !isOpen) yield call(nullIfItFails, showSheet)
}
