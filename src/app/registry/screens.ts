import {AdvancedSupportScreen} from '@/screens/account/AdvancedSupportScreen'
import {ThemeScreen} from '@/screens/account/appearance/ThemeScreen'
import {AccountDeletionInputConfirmationScreen} from '@/screens/account/deletion/AccountDeletionInputConfirmationScreen'
import {DeleteAccountScreen} from '@/screens/account/deletion/DeleteAccountScreen'
import {HelpCenterScreen} from '@/screens/account/helpCenter/HelpCenterScreen'
import {AccountScreen} from '@/screens/account/profile/AccountScreen'
import {PasswordScreen} from '@/screens/account/profile/PasswordScreen'
import {UnitsScreen} from '@/screens/account/UnitsScreen'
import {WhatsNewScreen} from '@/screens/account/WhatsNewScreen'
import {JotFormScreen} from '@/screens/account/webPages/JotFormScreen'
import {MyQuorvelAccountScreen} from '@/screens/account/webPages/MyQuorvelAccountScreen'
import {CareEventCompleteScreen} from '@/screens/care/careEvent/CareEventCompleteScreen'
import {CareEventCreateScreen} from '@/screens/care/careEvent/CareEventCreateScreen'
import {CareEventDismissScreen} from '@/screens/care/careEvent/CareEventDismissScreen'
import {CareEventEditScreen} from '@/screens/care/careEvent/CareEventEditScreen'
import {CareEventScreen} from '@/screens/care/careEvent/CareEventScreen'
import {AddInsuranceCompanyScreen} from '@/screens/care/insurance/AddInsuranceCompanyScreen'
import {AddInsuranceScreen} from '@/screens/care/insurance/AddInsuranceScreen'
import {EditInsuranceScreen} from '@/screens/care/insurance/EditInsuranceScreen'
import {InsuranceCompaniesScreen} from '@/screens/care/insurance/InsuranceCompaniesScreen'
import {
  InsuranceReminderScreen,
  RenewalReminderScreen,
} from '@/screens/care/records/reminderScreens'
import {AddRenewalScreen} from '@/screens/care/renewals/AddRenewalScreen'
import {EditRenewalScreen} from '@/screens/care/renewals/EditRenewalScreen'
import {CareScreen} from '@/screens/care/timeline/CareScreen'
import {ActivateDeviceScreen} from '@/screens/devices/association/ActivateDeviceScreen'
import {AssociateImeiScreen} from '@/screens/devices/association/AssociateImeiScreen'
import {BarcodeScannerScreen} from '@/screens/devices/association/scanner/BarcodeScannerScreen'
import {ManualIMEIEntryScreen} from '@/screens/devices/association/typing/ManualIMEIEntryScreen'
import {DeviceScreen} from '@/screens/devices/health/DeviceScreen'
import {DelayedScreen} from '@/screens/devices/help/DelayedScreen'
import {UnresponsiveScreen} from '@/screens/devices/help/UnresponsiveScreen'
import {IncidentDetectionSettingsScreen} from '@/screens/impacts/IncidentDetectionSettingsScreen'
import {IncidentDetectionScreen} from '@/screens/impacts/impact/IncidentDetectionScreen'
import {IncidentDetectionContactAddScreen} from '@/screens/impacts/recipients/IncidentDetectionContactAddScreen'
import {IncidentDetectionContactEditScreen} from '@/screens/impacts/recipients/IncidentDetectionContactEditScreen'
import {IncidentDetectionContactsScreen} from '@/screens/impacts/recipients/IncidentDetectionContactsScreen'
import {IncidentDetectionVehiclesScreen} from '@/screens/impacts/recipients/IncidentDetectionVehiclesScreen'
import {CurfewScreen} from '@/screens/notificationSettings/curfews/CurfewScreen'
import {CurfewsScreen} from '@/screens/notificationSettings/curfews/CurfewsScreen'
import {DriveSettingsScreen} from '@/screens/notificationSettings/driveSettings/DriveSettingsScreen'
import {GeoZoneScheduleScreen} from '@/screens/notificationSettings/geoZones/GeoZoneScheduleScreen'
import {GeoZoneScreen} from '@/screens/notificationSettings/geoZones/GeoZoneScreen'
import {GeoZonesScreen} from '@/screens/notificationSettings/geoZones/GeoZonesScreen'
import {GeoZoneTagScreen} from '@/screens/notificationSettings/geoZones/GeoZoneTagScreen'
import {GeoZoneLocationScreen} from '@/screens/notificationSettings/geoZones/location/GeoZoneLocationScreen'
import {IdleScreen} from '@/screens/notificationSettings/rules/IdleScreen'
import {
  BatteryNotificationSettingsScreen,
  DisconnectNotificationSettingsScreen,
  DtcNotificationSettingsScreen,
  FuelEconomyScreen,
  FuelLevelScreen,
  HardAccelerationScreen,
  HardBrakingScreen,
  IdleEventScreen,
  IdleTimeScreen,
  MaxSpeedScreen,
  MilesDrivenScreen,
  SpeedLimitsScreen,
  TripStartEndScreen,
} from '@/screens/notificationSettings/rules/ruleScreens'
import {SpeedScreen} from '@/screens/notificationSettings/rules/SpeedScreen'
import {SpeedBandsCustomColorScreen} from '@/screens/notificationSettings/speedBands/SpeedBandsCustomColorScreen'
import {SpeedBandsScreen} from '@/screens/notificationSettings/speedBands/SpeedBandsScreen'
import {AlertsScreen} from '@/screens/notifications/AlertsScreen'
import {HexColorInputScreen} from '@/screens/shell/HexColorInputScreen/HexColorInputScreen'
import {RouteNotFoundScreen} from '@/screens/shell/RouteNotFoundScreen'
import {BiometricAuthenticationOnboardScreen} from '@/screens/signIn/BiometricAuthenticationOnboardScreen'
import {BiometricAuthenticationScreen} from '@/screens/signIn/BiometricAuthenticationScreen/BiometricAuthenticationScreen'
import {CreateAccountWithOAuthAuthenticationScreen} from '@/screens/signIn/CreateAccountWithOAuthAuthenticationScreen/CreateAccountWithOAuthAuthenticationScreen'
import {RequestPasswordResetConfirmationScreen} from '@/screens/signIn/RequestPasswordResetConfirmationScreen'
import {RequestPasswordResetScreen} from '@/screens/signIn/RequestPasswordResetScreen'
import {ResetPasswordConfirmationScreen} from '@/screens/signIn/ResetPasswordConfirmationScreen'
import {ResetPasswordScreen} from '@/screens/signIn/ResetPasswordScreen'
import {DrivingStatsScreen} from '@/screens/trips/stats/DrivingStatsScreen'
import {StatsFilterScreen} from '@/screens/trips/stats/StatsFilterScreen'
import {TripTagEditScreen} from '@/screens/trips/TripTagEditScreen'
import {TripTagsScreen} from '@/screens/trips/TripTagsScreen'
import {AddVehicleDetailsScreen} from '@/screens/vehicles/add/AddVehicleDetailsScreen/AddVehicleDetailsScreen'
import {AddVehicleScreen} from '@/screens/vehicles/add/AddVehicleScreen'
import {HowToFindYourVINScreen} from '@/screens/vehicles/add/HowToFindYourVINScreen/HowToFindYourVINScreen'
import {
  AddVehicleMakeModelYearScreen,
  NoVehicleMakeModelYearScreen,
} from '@/screens/vehicles/add/makeModelYearScreens'
import {NoVehiclesScreen} from '@/screens/vehicles/add/NoVehiclesScreen'
import {EditVehicleDetailsScreen} from '@/screens/vehicles/EditVehicleDetailsScreen/EditVehicleDetailsScreen'
import {NewVehicleAvatarBuilderScreen} from '@/screens/vehicles/emblem/NewVehicleAvatarBuilderScreen'
import {VehicleAvatarBuilderScreen} from '@/screens/vehicles/emblem/VehicleAvatarBuilderScreen'
import {GarageScreen} from '@/screens/vehicles/garage/GarageScreen'
import {NeighborhoodViewScreen} from '@/screens/vehicles/NeighborhoodViewScreen'
import {CameraScreen} from '@/screens/vehicles/photo/CameraScreen'
import {ImageCropPickerScreen} from '@/screens/vehicles/photo/ImageCropPickerScreen'
import {ShareVehicleAddUserScreen} from '@/screens/vehicles/sharing/ShareVehicleAddUserScreen'
import {ShareVehicleInviteScreen} from '@/screens/vehicles/sharing/ShareVehicleInviteScreen'
import {ShareVehicleScreen} from '@/screens/vehicles/sharing/ShareVehicleScreen'
import {ShareVehicleUserScreen} from '@/screens/vehicles/sharing/ShareVehicleUserScreen'
import {
  BatteryStatusScreen,
  FuelStatusScreen,
  MILScreen,
} from '@/screens/vehicles/status/statusScreens'
import {VehicleScreen} from '@/screens/vehicles/VehicleScreen/VehicleScreen'
import {WeatherAlertTimelineScreen} from '@/screens/weather/timeline/WeatherAlertTimelineScreen'
import {WeatherAlertDetailsScreen} from '@/screens/weather/WeatherAlertDetailsScreen'
import {WeatherAlertsScreen} from '@/screens/weather/WeatherAlertsScreen'
import {WeatherSettingsScreen} from '@/screens/weather/WeatherSettingsScreen'

import type {Registry} from './registerNavigationComponents'

/** Every screen by the name under which it is opened, except those that the application can start with. */
export const ScreenRegistry = {
  AccountDeletionInputConfirmationScreen: () => AccountDeletionInputConfirmationScreen,
  AccountScreen: () => AccountScreen,
  ActivateDeviceScreen: () => ActivateDeviceScreen,
  AddInsuranceCompanyScreen: () => AddInsuranceCompanyScreen,
  AddInsuranceScreen: () => AddInsuranceScreen,
  AddRenewalScreen: () => AddRenewalScreen,
  AddVehicleDetailsScreen: () => AddVehicleDetailsScreen,
  AddVehicleMakeModelYearScreen: () => AddVehicleMakeModelYearScreen,
  AddVehicleScreen: () => AddVehicleScreen,
  AdvancedSupportScreen: () => AdvancedSupportScreen,
  AlertsScreen: () => AlertsScreen,
  AssociateImeiScreen: () => AssociateImeiScreen,
  BarcodeScannerScreen: () => BarcodeScannerScreen,
  BatteryNotificationSettingsScreen: () => BatteryNotificationSettingsScreen,
  BatteryStatusScreen: () => BatteryStatusScreen,
  BiometricAuthenticationOnboardScreen: () => BiometricAuthenticationOnboardScreen,
  BiometricAuthenticationScreen: () => BiometricAuthenticationScreen,
  CameraScreen: () => CameraScreen,
  CareEventCompleteScreen: () => CareEventCompleteScreen,
  CareEventCreateScreen: () => CareEventCreateScreen,
  CareEventDismissScreen: () => CareEventDismissScreen,
  CareEventEditScreen: () => CareEventEditScreen,
  CareEventScreen: () => CareEventScreen,
  CareScreen: () => CareScreen,
  CreateAccountWithOAuthAuthenticationScreen: () => CreateAccountWithOAuthAuthenticationScreen,
  CurfewScreen: () => CurfewScreen,
  CurfewsScreen: () => CurfewsScreen,
  DelayedScreen: () => DelayedScreen,
  DeleteAccountScreen: () => DeleteAccountScreen,
  DeviceScreen: () => DeviceScreen,
  DisconnectNotificationSettingsScreen: () => DisconnectNotificationSettingsScreen,
  DriveSettingsScreen: () => DriveSettingsScreen,
  DrivingStatsScreen: () => DrivingStatsScreen,
  DtcNotificationSettingsScreen: () => DtcNotificationSettingsScreen,
  EditInsuranceScreen: () => EditInsuranceScreen,
  EditRenewalScreen: () => EditRenewalScreen,
  EditVehicleDetailsScreen: () => EditVehicleDetailsScreen,
  FuelEconomyScreen: () => FuelEconomyScreen,
  FuelLevelScreen: () => FuelLevelScreen,
  FuelStatusScreen: () => FuelStatusScreen,
  GarageScreen: () => GarageScreen,
  GeoZoneLocationScreen: () => GeoZoneLocationScreen,
  GeoZoneScheduleScreen: () => GeoZoneScheduleScreen,
  GeoZoneScreen: () => GeoZoneScreen,
  GeoZonesScreen: () => GeoZonesScreen,
  GeoZoneTagScreen: () => GeoZoneTagScreen,
  HardAccelerationScreen: () => HardAccelerationScreen,
  HardBrakingScreen: () => HardBrakingScreen,
  HelpCenterScreen: () => HelpCenterScreen,
  HexColorInputScreen: () => HexColorInputScreen,
  HowToFindYourVINScreen: () => HowToFindYourVINScreen,
  IdleEventScreen: () => IdleEventScreen,
  IdleScreen: () => IdleScreen,
  IdleTimeScreen: () => IdleTimeScreen,
  ImageCropPickerScreen: () => ImageCropPickerScreen,
  IncidentDetectionContactAddScreen: () => IncidentDetectionContactAddScreen,
  IncidentDetectionContactEditScreen: () => IncidentDetectionContactEditScreen,
  IncidentDetectionContactsScreen: () => IncidentDetectionContactsScreen,
  IncidentDetectionScreen: () => IncidentDetectionScreen,
  IncidentDetectionSettingsScreen: () => IncidentDetectionSettingsScreen,
  IncidentDetectionVehiclesScreen: () => IncidentDetectionVehiclesScreen,
  InsuranceCompaniesScreen: () => InsuranceCompaniesScreen,
  InsuranceReminderScreen: () => InsuranceReminderScreen,
  JotFormScreen: () => JotFormScreen,
  ManualIMEIEntryScreen: () => ManualIMEIEntryScreen,
  MaxSpeedScreen: () => MaxSpeedScreen,
  MilesDrivenScreen: () => MilesDrivenScreen,
  MILScreen: () => MILScreen,
  MyQuorvelAccountScreen: () => MyQuorvelAccountScreen,
  NeighborhoodViewScreen: () => NeighborhoodViewScreen,
  NewVehicleAvatarBuilderScreen: () => NewVehicleAvatarBuilderScreen,
  NoVehicleMakeModelYearScreen: () => NoVehicleMakeModelYearScreen,
  NoVehiclesScreen: () => NoVehiclesScreen,
  PasswordScreen: () => PasswordScreen,
  RenewalReminderScreen: () => RenewalReminderScreen,
  RequestPasswordResetConfirmationScreen: () => RequestPasswordResetConfirmationScreen,
  RequestPasswordResetScreen: () => RequestPasswordResetScreen,
  ResetPasswordConfirmationScreen: () => ResetPasswordConfirmationScreen,
  ResetPasswordScreen: () => ResetPasswordScreen,
  RouteNotFoundScreen: () => RouteNotFoundScreen,
  ShareVehicleAddUserScreen: () => ShareVehicleAddUserScreen,
  ShareVehicleInviteScreen: () => ShareVehicleInviteScreen,
  ShareVehicleScreen: () => ShareVehicleScreen,
  ShareVehicleUserScreen: () => ShareVehicleUserScreen,
  SpeedBandsCustomColorScreen: () => SpeedBandsCustomColorScreen,
  SpeedBandsScreen: () => SpeedBandsScreen,
  SpeedLimitsScreen: () => SpeedLimitsScreen,
  SpeedScreen: () => SpeedScreen,
  StatsFilterScreen: () => StatsFilterScreen,
  ThemeScreen: () => ThemeScreen,
  TripStartEndScreen: () => TripStartEndScreen,
  TripTagEditScreen: () => TripTagEditScreen,
  TripTagsScreen: () => TripTagsScreen,
  UnitsScreen: () => UnitsScreen,
  UnresponsiveScreen: () => UnresponsiveScreen,
  VehicleAvatarBuilderScreen: () => VehicleAvatarBuilderScreen,
  VehicleScreen: () => VehicleScreen,
  WeatherAlertDetailsScreen: () => WeatherAlertDetailsScreen,
  WeatherAlertsScreen: () => WeatherAlertsScreen,
  WeatherAlertTimelineScreen: () => WeatherAlertTimelineScreen,
  WeatherSettingsScreen: () => WeatherSettingsScreen,
  WhatsNewScreen: () => WhatsNewScreen,
} satisfies Registry
