import type {Saga} from 'redux-saga'
import {call} from 'redux-saga/effects'

import {themeSagas} from '@/navigation/options/themeSagas'
import {accountDeletionSagas} from '@/screens/shell/accountDeletionSagas'
import {apiHealthSagas} from '@/screens/shell/apiHealthSagas'
import {bannerOverlaySagas} from '@/screens/shell/bannerOverlaySagas'
import {bugReportingSagas} from '@/screens/shell/bugReportingSagas'
import {makerOAuthRequestSagas} from '@/screens/shell/makerOAuthRequestSagas'
import {reviewsSagas} from '@/screens/shell/reviewsSagas'
import {alertsSagas} from '@/state/alerts/sagas'
import {apiNoticesSagas} from '@/state/apiNotices/sagas'
import {subscribeToAppStateChange} from '@/state/appState/sagas'
import {appUpdateSagas} from '@/state/appUpdate/sagas'
import {authenticationSagas} from '@/state/authentication/sagas'
import {authorizationSagas} from '@/state/authorization/sagas'
import {bannersSagas} from '@/state/banners/sagas'
import {biometricAuthenticationSagas} from '@/state/biometricAuthentication/sagas'
import {biometricsSagas} from '@/state/biometrics/sagas'
import {codePushSagas} from '@/state/codePush/sagas'
import {colorSchemeSagas} from '@/state/colorScheme/sagas'
import {facebookAuthenticationSagas} from '@/state/facebookAuthentication/sagas'
import {screenViewSagas} from '@/state/firebaseAnalytics/sagas'
import {
  androidNotificationChannelsSagas,
  firebaseMessagingSagas,
} from '@/state/firebaseMessaging/sagas'
import {watchForms} from '@/state/forms/sagas'
import {googleAuthenticationSagas} from '@/state/googleAuthentication/sagas'
import {intercomSagas} from '@/state/intercom/sagas'
import {lastSelectedMultiVehicleSwitcherFlatlistVehicleIdSagas} from '@/state/lastSelectedMultiVehicleSwitcherFlatlistVehicleId/sagas'
import {megaMapSagas} from '@/state/megaMap/sagas'
import {pushNotificationTokenSagas} from '@/state/pushNotificationToken/sagas'
import {rememberedEmailSagas} from '@/state/rememberedEmail/sagas'
import {asyncRequestSagas} from '@/state/requests/sagas'
import {selectedVehicleIdSagas} from '@/state/selectedVehicleId/sagas'
import {serverOffsetSagas} from '@/state/serverClock/sagas'
import {tripsSagas} from '@/state/trips/sagas'
import {userSagas} from '@/state/user/sagas'
import {vehicleRolesSagas} from '@/state/vehicleRoles/sagas'
import {vehiclesSagas} from '@/state/vehicles/sagas'
import {crashReportSagas} from './crashReports'
import {keepRunning} from './keepRunning'
import {createRestartAlert} from './restart'
import {deepLinkSagas} from './router/clickedLinks'
import {routerSagas} from './router/sagas'

/** All background tasks, in the order in which they receive an action. */
const taskGroups: readonly Saga[] = [
  asyncRequestSagas,
  watchForms,
  intercomSagas,
  authenticationSagas,
  authorizationSagas,
  rememberedEmailSagas,
  selectedVehicleIdSagas,
  routerSagas,
  userSagas,
  accountDeletionSagas,
  deepLinkSagas,
  vehiclesSagas,
  tripsSagas,
  vehicleRolesSagas,
  lastSelectedMultiVehicleSwitcherFlatlistVehicleIdSagas,
  googleAuthenticationSagas,
  facebookAuthenticationSagas,
  reviewsSagas,
  apiHealthSagas,
  codePushSagas,
  biometricAuthenticationSagas,
  crashReportSagas,
  bugReportingSagas,
  subscribeToAppStateChange,
  biometricsSagas,
  serverOffsetSagas,
  colorSchemeSagas,
  themeSagas,
  megaMapSagas,
  makerOAuthRequestSagas,
  appUpdateSagas,
  alertsSagas,
  pushNotificationTokenSagas,
  androidNotificationChannelsSagas,
  firebaseMessagingSagas,
  apiNoticesSagas,
  bannersSagas,
  bannerOverlaySagas,
  screenViewSagas,
]

const restartAlert = createRestartAlert()

export function* rootSaga() {
  yield call(keepRunning, taskGroups, restartAlert.show)
}
