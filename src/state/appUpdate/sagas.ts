import type {SagaIterator} from 'redux-saga'
import {call, put, select, takeLatest} from 'redux-saga/effects'

import {now} from '@/platform/clock/clock'
import {deviceInformation} from '@/platform/device/deviceInformation'
import {showAlert} from '@/platform/dialogs/dialogs'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {updates} from '@/platform/updates/updates'
import type {Update} from '@/platform/updates/updates.types'

import {USER_AUTHORIZATION} from '../authorization/actions'
import {type SuccessOf, success} from '../requests/actions'
import type {RootState} from '../rootReducer'
import {getStore} from '../store'
import {openURL} from '../webPageBrowsing/actions'
import {checkForAppUpdate, setUpdateAlertLastSeen} from './actions'

const DAY = 24 * 60 * 60 * 1000

/** Sends the user to the store when the service considers the installed version too old. */
export function* appUpdateSagas(): SagaIterator<void> {
  yield takeLatest(success(USER_AUTHORIZATION), askService)
  yield takeLatest(success(checkForAppUpdate).is, offerUpdate)
}

function* askService(): SagaIterator<void> {
  const {systemName, systemVersion, version} = deviceInformation
  const running: Update | null = yield call(nullIfItFails, updates.readRunning)
  yield put(
    checkForAppUpdate({
      platform: systemName,
      OSVersion: systemVersion,
      binaryVersion: version,
      jsBundleVersion: running?.description,
    }),
  )
}

let isAsking = false

function* offerUpdate({payload}: SuccessOf<typeof checkForAppUpdate>): SagaIterator<void> {
  const {forceUpdate, promptUpdate, storeUrl} = payload.data
  const putOffAt: string | null = yield select(
    ({appUpdate}: RootState) => appUpdate.updateAlertLastSeen,
  )
  const isPutOff = putOffAt !== null && now() - Date.parse(putOffAt) <= DAY
  if (!promptUpdate || !storeUrl || isAsking || isPutOff) return
  isAsking = true
  const {dispatch} = getStore()
  const answer = (action: () => Parameters<typeof dispatch>[0]) => () => {
    isAsking = false
    dispatch(action())
  }
  const toStore = {
    text: 'Update to Latest Version',
    style: 'cancel',
    onPress: answer(() => openURL(storeUrl)),
  } as const
  if (forceUpdate) {
    showAlert('Newer Version Available', 'Updating is required to proceed.', [toStore], {
      isUninvited: true,
    })
    return
  }
  const later = answer(() => setUpdateAlertLastSeen(new Date(now()).toISOString()))
  const buttons = [{text: 'Remind Tomorrow', isPreferred: true, onPress: later}, toStore]
  showAlert('New Version Available', 'Updating only takes a moment.', buttons, {isUninvited: true})
}
