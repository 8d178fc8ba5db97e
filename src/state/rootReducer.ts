import {combineReducers} from 'redux'

import {appUpdateReducer} from './appUpdate/reducer'
import {authenticationReducer} from './authentication/reducer'
import {authorizationReducer} from './authorization/reducer'
import {biometricAuthenticationReducer} from './biometricAuthentication/reducer'
import {biometricsReducer} from './biometrics/reducer'
import {bugReportingReducer} from './bugReporting/reducer'
import {colorSchemeReducer} from './colorScheme/reducer'
import {darkModeAnnouncementReducer} from './darkModeAnnouncement/reducer'
import {firebaseMessagingReducer} from './firebaseMessaging/reducer'
import {forgotPasswordReducer} from './forgotPassword/reducer'
import {globalNavigationPropsReducer} from './globalNavigationProps/reducer'
import {hasLoggedInReducer} from './hasLoggedIn/reducer'
import {lastSelectedMultiVehicleSwitcherFlatlistVehicleIdReducer} from './lastSelectedMultiVehicleSwitcherFlatlistVehicleId/reducer'
import {localizationReducer} from './localization/reducer'
import {makerOAuthRequestReducer} from './makerOAuthRequest/reducer'
import {mapReducer} from './map/reducer'
import {megaMapReducer} from './megaMap/reducer'
import {persistReducer} from './persist/reducer'
import {pushNotificationTokenReducer} from './pushNotificationToken/reducer'
import {rememberedEmailReducer} from './rememberedEmail/reducer'
import {routerReducer} from './router/reducer'
import {runtimeConfigReducer} from './runtimeConfig/reducer'
import {safeAreaReducer} from './safeArea/reducer'
import {selectedVehicleIdReducer} from './selectedVehicleId/reducer'
import {themeReducer} from './theme/reducer'
import {userReducer} from './user/reducer'
import {vehicleRolesReducer} from './vehicleRoles/reducer'
import {whatsNewReducer} from './whatsNew/reducer'

/** The slices in the order of their keys. */
export const rootReducer = combineReducers({
  appUpdate: appUpdateReducer,
  authentication: authenticationReducer,
  authorization: authorizationReducer,
  biometricAuthentication: biometricAuthenticationReducer,
  biometrics: biometricsReducer,
  bugReporting: bugReportingReducer,
  colorScheme: colorSchemeReducer,
  darkModeAnnouncement: darkModeAnnouncementReducer,
  firebaseMessaging: firebaseMessagingReducer,
  forgotPassword: forgotPasswordReducer,
  globalNavigationProps: globalNavigationPropsReducer,
  hasLoggedIn: hasLoggedInReducer,
  lastSelectedMultiVehicleSwitcherFlatlistVehicleId:
    lastSelectedMultiVehicleSwitcherFlatlistVehicleIdReducer,
  localization: localizationReducer,
  makerOAuthRequest: makerOAuthRequestReducer,
  map: mapReducer,
  megaMap: megaMapReducer,
  persist: persistReducer,
  pushNotificationToken: pushNotificationTokenReducer,
  rememberedEmail: rememberedEmailReducer,
  router: routerReducer,
  runtimeConfig: runtimeConfigReducer,
  safeArea: safeAreaReducer,
  selectedVehicleId: selectedVehicleIdReducer,
  theme: themeReducer,
  user: userReducer,
  vehicleRoles: vehicleRolesReducer,
  whatsNew: whatsNewReducer,
})

export type RootState = ReturnType<typeof rootReducer>
