import {combineReducers} from 'redux'

import {appleAuthenticationReducer} from './appleAuthentication/reducer'
import {appUpdateReducer} from './appUpdate/reducer'
import {authenticationReducer} from './authentication/reducer'
import {authorizationReducer} from './authorization/reducer'
import {biometricAuthenticationReducer} from './biometricAuthentication/reducer'
import {biometricsReducer} from './biometrics/reducer'
import {bugReportingReducer} from './bugReporting/reducer'
import {colorSchemeReducer} from './colorScheme/reducer'
import {curfewsReducer} from './curfews/reducer'
import {darkModeAnnouncementReducer} from './darkModeAnnouncement/reducer'
import {driveAlertsReducer} from './driveAlerts/reducer'
import {facebookAuthenticationReducer} from './facebookAuthentication/reducer'
import {facebookGraphReducer} from './facebookGraph/reducer'
import {firebaseMessagingReducer} from './firebaseMessaging/reducer'
import {forgotPasswordReducer} from './forgotPassword/reducer'
import {geoZonesReducer} from './geoZones/reducer'
import {globalNavigationPropsReducer} from './globalNavigationProps/reducer'
import {googleAuthenticationReducer} from './googleAuthentication/reducer'
import {hasLoggedInReducer} from './hasLoggedIn/reducer'
import {lastSelectedMultiVehicleSwitcherFlatlistVehicleIdReducer} from './lastSelectedMultiVehicleSwitcherFlatlistVehicleId/reducer'
import {localizationReducer} from './localization/reducer'
import {makerOAuthRequestReducer} from './makerOAuthRequest/reducer'
import {mapReducer} from './map/reducer'
import {megaMapReducer} from './megaMap/reducer'
import {persistReducer} from './persist/reducer'
import {pushNotificationTokenReducer} from './pushNotificationToken/reducer'
import {realtimeUpdatesReducer} from './realtime/reducer'
import {rememberedEmailReducer} from './rememberedEmail/reducer'
import {routerReducer} from './router/reducer'
import {runtimeConfigReducer} from './runtimeConfig/reducer'
import {safeAreaReducer} from './safeArea/reducer'
import {selectedVehicleIdReducer} from './selectedVehicleId/reducer'
import {speedBandsReducer} from './speedBands/reducer'
import {themeReducer} from './theme/reducer'
import {tripDaysReducer} from './tripDays/reducer'
import {tripMonthsReducer} from './tripMonths/reducer'
import {tripsReducer} from './trips/reducer'
import {userReducer} from './user/reducer'
import {vinDecodingReducer} from './VINDecoding/reducer'
import {vinValidationReducer} from './VINValidation/reducer'
import {vehicleRolesReducer} from './vehicleRoles/reducer'
import {vehiclesReducer} from './vehicles/reducer'
import {whatsNewReducer} from './whatsNew/reducer'

/** The slices in the order of their keys. */
export const rootReducer = combineReducers({
  appleAuthentication: appleAuthenticationReducer,
  appUpdate: appUpdateReducer,
  authentication: authenticationReducer,
  authorization: authorizationReducer,
  biometricAuthentication: biometricAuthenticationReducer,
  biometrics: biometricsReducer,
  bugReporting: bugReportingReducer,
  colorScheme: colorSchemeReducer,
  curfews: curfewsReducer,
  darkModeAnnouncement: darkModeAnnouncementReducer,
  driveAlerts: driveAlertsReducer,
  facebookAuthentication: facebookAuthenticationReducer,
  facebookGraph: facebookGraphReducer,
  firebaseMessaging: firebaseMessagingReducer,
  forgotPassword: forgotPasswordReducer,
  geoZones: geoZonesReducer,
  globalNavigationProps: globalNavigationPropsReducer,
  googleAuthentication: googleAuthenticationReducer,
  hasLoggedIn: hasLoggedInReducer,
  lastSelectedMultiVehicleSwitcherFlatlistVehicleId:
    lastSelectedMultiVehicleSwitcherFlatlistVehicleIdReducer,
  localization: localizationReducer,
  makerOAuthRequest: makerOAuthRequestReducer,
  map: mapReducer,
  megaMap: megaMapReducer,
  persist: persistReducer,
  pushNotificationToken: pushNotificationTokenReducer,
  realtimeUpdates: realtimeUpdatesReducer,
  rememberedEmail: rememberedEmailReducer,
  router: routerReducer,
  runtimeConfig: runtimeConfigReducer,
  safeArea: safeAreaReducer,
  selectedVehicleId: selectedVehicleIdReducer,
  speedBands: speedBandsReducer,
  theme: themeReducer,
  tripDays: tripDaysReducer,
  tripMonths: tripMonthsReducer,
  trips: tripsReducer,
  user: userReducer,
  vehicleRoles: vehicleRolesReducer,
  vehicles: vehiclesReducer,
  VINDecoding: vinDecodingReducer,
  VINValidation: vinValidationReducer,
  whatsNew: whatsNewReducer,
})

export type RootState = ReturnType<typeof rootReducer>
