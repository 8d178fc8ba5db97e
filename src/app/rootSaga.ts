import type {Saga} from 'redux-saga'
import {call} from 'redux-saga/effects'

import {themeSagas} from '@/navigation/options/themeSagas'
import {accountDeletionSagas} from '@/screens/shell/accountDeletionSagas'
import {apiHealthSagas} from '@/screens/shell/apiHealthSagas'
import {bannerOverlaySagas} from '@/screens/shell/bannerOverlaySagas'
import {bugReportingSagas} from '@/screens/shell/bugReportingSagas'
import {alertsSagas} from '@/state/alerts/sagas'
import {apiNoticesSagas} from '@/state/apiNotices/sagas'
import {subscribeToAppStateChange} from '@/state/appState/sagas'
import {authenticationSagas} from '@/state/authentication/sagas'
import {authorizationSagas} from '@/state/authorization/sagas'
import {bannersSagas} from '@/state/banners/sagas'
import {biometricAuthenticationSagas} from '@/state/biometricAuthentication/sagas'
import {biometricsSagas} from '@/state/biometrics/sagas'
import {colorSchemeSagas} from '@/state/colorScheme/sagas'
import {facebookAuthenticationSagas} from '@/state/facebookAuthentication/sagas'
import {
  androidNotificationChannelsSagas,
  firebaseMessagingSagas,
} from '@/state/firebaseMessaging/sagas'
import {watchForms} from '@/state/forms/sagas'
import {googleAuthenticationSagas} from '@/state/googleAuthentication/sagas'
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
import {keepRunning} from './keepRunning'
import {createRestartAlert} from './restart'
import {deepLinkSagas} from './router/clickedLinks'
import {routerSagas} from './router/sagas'

/** Every background task of the application, in the order in which they hear of an action. */
const taskGroups: readonly Saga[] = [
  asyncRequestSagas,
  watchForms,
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
  apiHealthSagas,
  biometricAuthenticationSagas,
  bugReportingSagas,
  subscribeToAppStateChange,
  biometricsSagas,
  serverOffsetSagas,
  colorSchemeSagas,
  themeSagas,
  megaMapSagas,
  alertsSagas,
  pushNotificationTokenSagas,
  androidNotificationChannelsSagas,
  firebaseMessagingSagas,
  apiNoticesSagas,
  bannersSagas,
  bannerOverlaySagas,
]

const restartAlert = createRestartAlert()

export function* rootSaga() {
  yield call(keepRunning, taskGroups, restartAlert.show)
}
