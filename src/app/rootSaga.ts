import type {Saga} from 'redux-saga'
import {call} from 'redux-saga/effects'

import {themeSagas} from '@/navigation/options/themeSagas'
import {accountDeletionSagas} from '@/screens/account/deletion/accountDeletionSagas'
import {bugReportingSagas} from '@/screens/account/feedback/bugReportingSagas'
import {reviewsSagas} from '@/screens/account/feedback/reviewsSagas'
import {makerOAuthRequestSagas} from '@/screens/account/integrations/makerOAuthRequestSagas'
import {bannerOverlaySagas} from '@/screens/notifications/bannerOverlaySagas'
import {apiHealthSagas} from '@/screens/shell/apiHealthSagas'
import {missedPhotoSagas} from '@/screens/vehicles/photo/missedPhotoSagas'
import {sliceTasks} from '@/state/tasks'

import {crashReportSagas} from './crashReports'
import {keepRunning} from './keepRunning'
import {lostAccessSagas} from './lostAccess'
import {createRestartAlert} from './restart'
import {deepLinkSagas} from './router/clickedLinks'
import {routerSagas} from './router/sagas'

/** All background tasks, in the order in which they receive an action. */
const taskGroups: readonly Saga[] = [
  ...sliceTasks,
  routerSagas,
  lostAccessSagas,
  accountDeletionSagas,
  deepLinkSagas,
  reviewsSagas,
  apiHealthSagas,
  crashReportSagas,
  bugReportingSagas,
  themeSagas,
  makerOAuthRequestSagas,
  bannerOverlaySagas,
  missedPhotoSagas,
]

const restartAlert = createRestartAlert()

export function* rootSaga() {
  yield call(keepRunning, taskGroups, restartAlert.show)
}
