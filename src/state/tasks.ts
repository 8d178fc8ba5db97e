import type {Saga} from 'redux-saga'

import {alertsSagas} from './alerts/sagas'
import {apiNoticesSagas} from './apiNotices/sagas'
import {subscribeToAppStateChange} from './appState/sagas'
import {appUpdateSagas} from './appUpdate/sagas'
import {authenticationSagas} from './authentication/sagas'
import {authorizationSagas} from './authorization/sagas'
import {bannersSagas} from './banners/sagas'
import {biometricAuthenticationSagas} from './biometricAuthentication/sagas'
import {biometricsSagas} from './biometrics/sagas'
import {codePushSagas} from './codePush/sagas'
import {colorSchemeSagas} from './colorScheme/sagas'
import {facebookAuthenticationSagas} from './facebookAuthentication/sagas'
import {screenViewSagas} from './firebaseAnalytics/sagas'
import {androidNotificationChannelsSagas, firebaseMessagingSagas} from './firebaseMessaging/sagas'
import {watchForms} from './forms/sagas'
import {googleAuthenticationSagas} from './googleAuthentication/sagas'
import {intercomSagas} from './intercom/sagas'
import {lastSelectedMultiVehicleSwitcherFlatlistVehicleIdSagas} from './lastSelectedMultiVehicleSwitcherFlatlistVehicleId/sagas'
import {megaMapSagas} from './megaMap/sagas'
import {pushNotificationTokenSagas} from './pushNotificationToken/sagas'
import {rememberedEmailSagas} from './rememberedEmail/sagas'
import {asyncRequestSagas} from './requests/sagas'
import {selectedVehicleIdSagas} from './selectedVehicleId/sagas'
import {serverOffsetSagas} from './serverClock/sagas'
import {tripsSagas} from './trips/sagas'
import {userSagas} from './user/sagas'
import {vehicleRolesSagas} from './vehicleRoles/sagas'
import {vehiclesSagas} from './vehicles/sagas'

/** The background tasks of all slices, in the order in which they receive an action. */
export const sliceTasks: readonly Saga[] = [
  asyncRequestSagas,
  watchForms,
  intercomSagas,
  authenticationSagas,
  authorizationSagas,
  rememberedEmailSagas,
  selectedVehicleIdSagas,
  userSagas,
  vehiclesSagas,
  tripsSagas,
  vehicleRolesSagas,
  lastSelectedMultiVehicleSwitcherFlatlistVehicleIdSagas,
  googleAuthenticationSagas,
  facebookAuthenticationSagas,
  codePushSagas,
  biometricAuthenticationSagas,
  subscribeToAppStateChange,
  biometricsSagas,
  serverOffsetSagas,
  colorSchemeSagas,
  megaMapSagas,
  appUpdateSagas,
  alertsSagas,
  pushNotificationTokenSagas,
  androidNotificationChannelsSagas,
  firebaseMessagingSagas,
  apiNoticesSagas,
  bannersSagas,
  screenViewSagas,
]
