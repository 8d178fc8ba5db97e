import {combineReducers} from 'redux'

import {alertsReducer} from './alerts/reducer'
import {apiHealthReducer} from './apiHealth/reducer'
import {apiNoticesReducer} from './apiNotices/reducer'
import {appleAuthenticationReducer} from './appleAuthentication/reducer'
import {appUpdateReducer} from './appUpdate/reducer'
import {authenticationReducer} from './authentication/reducer'
import {authorizationReducer} from './authorization/reducer'
import {bannersReducer} from './banners/reducer'
import {biometricAuthenticationReducer} from './biometricAuthentication/reducer'
import {biometricsReducer} from './biometrics/reducer'
import {bugReportingReducer} from './bugReporting/reducer'
import {careEventsReducer} from './careEvents/reducer'
import {codePushReducer} from './codePush/reducer'
import {colorSchemeReducer} from './colorScheme/reducer'
import {contactsReducer} from './contacts/reducer'
import {curfewsReducer} from './curfews/reducer'
import {darkModeAnnouncementReducer} from './darkModeAnnouncement/reducer'
import {deviceHealthReducer} from './deviceHealth/reducer'
import {deviceProvisioningReducer} from './deviceProvisioning/reducer'
import {driveAlertsReducer} from './driveAlerts/reducer'
import {facebookAuthenticationReducer} from './facebookAuthentication/reducer'
import {facebookGraphReducer} from './facebookGraph/reducer'
import {firebaseMessagingReducer} from './firebaseMessaging/reducer'
import {forgotPasswordReducer} from './forgotPassword/reducer'
import {geoZonesReducer} from './geoZones/reducer'
import {globalNavigationPropsReducer} from './globalNavigationProps/reducer'
import {googleAuthenticationReducer} from './googleAuthentication/reducer'
import {hasLoggedInReducer} from './hasLoggedIn/reducer'
import {imeiAssociationReducer} from './imeiAssociation/reducer'
import {imeiEntryReducer} from './imeiEntry/reducer'
import {incidentDetectionReducer} from './incidentDetection/reducer'
import {insuranceReducer} from './insurance/reducer'
import {lastSelectedMultiVehicleSwitcherFlatlistVehicleIdReducer} from './lastSelectedMultiVehicleSwitcherFlatlistVehicleId/reducer'
import {makerOAuthRequestReducer} from './makerOAuthRequest/reducer'
import {mapReducer} from './map/reducer'
import {megaMapReducer} from './megaMap/reducer'
import {persistReducer} from './persistence/reducer'
import {pushNotificationTokenReducer} from './pushNotificationToken/reducer'
import {realtimeUpdatesReducer} from './realtime/reducer'
import {rememberedEmailReducer} from './rememberedEmail/reducer'
import type {RequestLists} from './requests/createSlice'
import {reverseGeocodeReducer} from './reverseGeocode/reducer'
import {reviewsReducer} from './reviews/reducer'
import {routerReducer} from './router/reducer'
import {runtimeConfigReducer} from './runtimeConfig/reducer'
import {safeAreaReducer} from './safeArea/reducer'
import {selectedVehicleIdReducer} from './selectedVehicleId/reducer'
import {speedBandsReducer} from './speedBands/reducer'
import {themeReducer} from './theme/reducer'
import {tripDaysReducer} from './tripDays/reducer'
import {tripDetailBannerToggleStateReducer} from './tripDetailBannerToggleState/reducer'
import {tripLegStatsReducer} from './tripLegStats/reducer'
import {tripMonthsReducer} from './tripMonths/reducer'
import {tripsReducer} from './trips/reducer'
import {tripsListMultiSelectReducer} from './tripsListMultiSelect/reducer'
import {userReducer} from './user/reducer'
import {vinDecodingReducer} from './VINDecoding/reducer'
import {vinValidationReducer} from './VINValidation/reducer'
import {vehicleRolesReducer} from './vehicleRoles/reducer'
import {vehicleSharingReducer} from './vehicleSharing/reducer'
import {vehiclesReducer} from './vehicles/reducer'
import {weatherAlertsReducer} from './weatherAlerts/reducer'
import {weatherAlertTimelineReducer} from './weatherAlertTimeline/reducer'
import {whatsNewReducer} from './whatsNew/reducer'

/** The slices in the order of their keys. */
export const rootReducer = combineReducers({
  alerts: alertsReducer,
  apiHealth: apiHealthReducer,
  apiNotices: apiNoticesReducer,
  appleAuthentication: appleAuthenticationReducer,
  appUpdate: appUpdateReducer,
  authentication: authenticationReducer,
  authorization: authorizationReducer,
  banners: bannersReducer,
  biometricAuthentication: biometricAuthenticationReducer,
  biometrics: biometricsReducer,
  bugReporting: bugReportingReducer,
  careEvents: careEventsReducer,
  codePush: codePushReducer,
  colorScheme: colorSchemeReducer,
  contacts: contactsReducer,
  curfews: curfewsReducer,
  darkModeAnnouncement: darkModeAnnouncementReducer,
  deviceHealth: deviceHealthReducer,
  deviceProvisioning: deviceProvisioningReducer,
  driveAlerts: driveAlertsReducer,
  facebookAuthentication: facebookAuthenticationReducer,
  facebookGraph: facebookGraphReducer,
  firebaseMessaging: firebaseMessagingReducer,
  forgotPassword: forgotPasswordReducer,
  geoZones: geoZonesReducer,
  globalNavigationProps: globalNavigationPropsReducer,
  googleAuthentication: googleAuthenticationReducer,
  hasLoggedIn: hasLoggedInReducer,
  imeiAssociation: imeiAssociationReducer,
  imeiEntry: imeiEntryReducer,
  incidentDetection: incidentDetectionReducer,
  insurance: insuranceReducer,
  lastSelectedMultiVehicleSwitcherFlatlistVehicleId:
    lastSelectedMultiVehicleSwitcherFlatlistVehicleIdReducer,
  makerOAuthRequest: makerOAuthRequestReducer,
  map: mapReducer,
  megaMap: megaMapReducer,
  persist: persistReducer,
  pushNotificationToken: pushNotificationTokenReducer,
  realtimeUpdates: realtimeUpdatesReducer,
  rememberedEmail: rememberedEmailReducer,
  reverseGeocode: reverseGeocodeReducer,
  reviews: reviewsReducer,
  router: routerReducer,
  runtimeConfig: runtimeConfigReducer,
  safeArea: safeAreaReducer,
  selectedVehicleId: selectedVehicleIdReducer,
  speedBands: speedBandsReducer,
  theme: themeReducer,
  tripDays: tripDaysReducer,
  tripDetailBannerToggleState: tripDetailBannerToggleStateReducer,
  tripLegStats: tripLegStatsReducer,
  tripMonths: tripMonthsReducer,
  trips: tripsReducer,
  tripsListMultiSelect: tripsListMultiSelectReducer,
  user: userReducer,
  vehicleRoles: vehicleRolesReducer,
  vehicles: vehiclesReducer,
  vehicleSharing: vehicleSharingReducer,
  VINDecoding: vinDecodingReducer,
  VINValidation: vinValidationReducer,
  weatherAlerts: weatherAlertsReducer,
  weatherAlertTimeline: weatherAlertTimelineReducer,
  whatsNew: whatsNewReducer,
})

export type RootState = ReturnType<typeof rootReducer>

declare module './requests/storeState' {
  interface Store {
    state: RootState
  }
}

/** The slices that record how requests are doing. */
export type RequestSlice = {
  [Key in keyof RootState]: RootState[Key] extends RequestLists ? Key : never
}[keyof RootState]
