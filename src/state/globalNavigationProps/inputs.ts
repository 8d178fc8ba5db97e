import type {ComponentType} from 'react'
import type {SharedValue} from 'react-native-reanimated'

import type {CroppedPhoto} from '@/platform/photos/cropToCircle.types'

import type {ApiNotice} from '../apiNotices/actions'
import type {OAuthProvider, OAuthUser} from '../authentication/actions'
import type {TripTag} from '../user/account'
import type {ReminderLead} from '../vehicles/reminderLead'
import type {WeatherAlertRecord} from '../weatherAlerts/weatherAlert'

// biome-ignore lint/complexity/noBannedTypes: a screen may be given nothing.
type Nothing = {}

interface AboutVehicle {
  vehicleId: string
}

interface AboutCareEvent extends AboutVehicle {
  careEventId: string
}

interface LeadToChoose {
  lead: ReminderLead
  onChoose: (lead: ReminderLead) => void
}

interface Place {
  latitude: number
  longitude: number
  title: string
  heading?: number
}

/** What the map's sheets and the map itself show. Whoever writes it selects. */
interface Selection {
  vehicleId?: string
  tripId?: string | null
  /** The user has put the trip away: none is to be selected by itself. */
  isUnselectedTripMode?: boolean | null
}

interface TripsSelection extends Selection {
  /** A time within the trip that a link leads to. */
  time?: string
}

interface TaggedTrip extends AboutVehicle {
  tripId: string
  /** At which it began. */
  time?: string
}

interface Presented {
  /** Runs once the sheet is there. */
  onPresented?: (() => void) | null
}

/** The user names the device that the vehicle is to get. */
export interface DeviceEntry extends AboutVehicle {
  onSuccess?: () => void
  onPaymentRequired?: (imei: string) => void
}

type BarButton = ComponentType<{onPress: () => void}>

/** What each screen, overlay, sheet and top-bar component is given, by its registered name. Commands and
 * addresses that open one have to give it, and only this can be read there. */
export interface ComponentInputs {
  // The live map, its cards, sheets and overlays
  VehiclesScreen: Selection
  VehicleSwitcherCardsBottomSheet: Presented
  SingleVehicleBottomSheet: Presented & Selection
  TripsBottomSheet: TripsSelection
  TripBottomSheet: TripsSelection
  AddressBottomCardSheetOverlay: Place & {address?: string}
  UpdatableAddressBottomCardSheetOverlay: Place & {cacheKey?: string; updateFrequency?: number}
  VehicleAddressBottomCardSheetOverlay: AboutVehicle & {
    /** Where the way to the vehicle begins. */
    sourceLatitude?: number
    sourceLongitude?: number
  }
  TripVehicleCoordinateAddressBottomCardSheetOverlay: AboutVehicle & {tripId?: string}
  MapSettingsBottomSheetOverlay: Nothing
  MenuButton: {onLeftButtonPress?: () => void}
  VehiclesSearchableListButton: Nothing

  // Signing in
  AuthenticationScreen: {
    createAccountShown?: boolean
    /** These three come with an invitation. */
    email?: string
    phone?: string
    invitationShortId?: string
  }
  BiometricAuthenticationOnboardScreen: Nothing
  BiometricAuthenticationScreen: Nothing
  CreateAccountWithOAuthAuthenticationScreen: {oauthProvider: OAuthProvider; userData: OAuthUser}
  RequestPasswordResetConfirmationScreen: Nothing
  RequestPasswordResetScreen: {email?: string}
  ResetPasswordConfirmationScreen: Nothing
  ResetPasswordScreen: {token?: string}

  // Trips
  DrivingStatsScreen: AboutVehicle
  StatsFilterScreen: {scrollToTags?: boolean}
  /** Without an id the tag is a new one. */
  TripTagEditScreen: {tagId?: string}
  TripTagsScreen: TaggedTrip | {onTagPress: (tag: TripTag) => void}

  // Notifications
  AlertsScreen: AboutVehicle
  AlertsBottomCardSheetOverlay: AboutVehicle & {
    alertId: string
    /** Begins to select several, with this one. */
    onSelect: () => void
  }
  ApiNoticeBannerOverlay: {notice: ApiNotice}
  BannerOverlay: {messageId: string}

  // Alert rules, geo-zones and curfews
  BatteryNotificationSettingsScreen: AboutVehicle
  /** Without an id the curfew is a new one. */
  CurfewScreen: AboutVehicle & {curfewId?: string}
  CurfewsScreen: AboutVehicle
  DisconnectNotificationSettingsScreen: AboutVehicle
  DriveSettingsScreen: AboutVehicle
  DtcNotificationSettingsScreen: AboutVehicle
  FuelEconomyScreen: AboutVehicle
  FuelLevelScreen: AboutVehicle
  GeoZoneLocationScreen: AboutVehicle & {geoZoneId?: string}
  GeoZoneScheduleScreen: Nothing
  /** Without an id the zone is a new one. */
  GeoZoneScreen: AboutVehicle & {geoZoneId?: string}
  GeoZonesScreen: AboutVehicle
  GeoZoneTagScreen: Nothing
  HardAccelerationScreen: AboutVehicle
  HardBrakingScreen: AboutVehicle
  IdleEventScreen: AboutVehicle
  IdleScreen: AboutVehicle
  IdleTimeScreen: AboutVehicle
  MaxSpeedScreen: AboutVehicle
  MilesDrivenScreen: AboutVehicle
  SpeedBandsCustomColorScreen: {color: string; onSubmit: (color: string) => void}
  SpeedBandsScreen: AboutVehicle
  SpeedLimitsScreen: AboutVehicle
  SpeedScreen: AboutVehicle
  TripStartEndScreen: AboutVehicle

  // Devices
  /** All digits of the device's number, or the last six. */
  ActivateDeviceScreen: AboutVehicle & {imei: string}
  AssociateImeiScreen: AboutVehicle
  BarcodeScannerScreen: DeviceEntry
  DelayedScreen: AboutVehicle
  DeviceScreen: AboutVehicle
  ManualIMEIEntryScreen: DeviceEntry
  UnresponsiveScreen: AboutVehicle

  // Vehicles
  AddVehicleDetailsScreen: AboutVehicle
  AddVehicleMakeModelYearScreen: {vin: string}
  AddVehicleScreen: Nothing
  BatteryStatusScreen: AboutVehicle
  CameraScreen: {
    /** Closes the modal of that component, too. */
    onImageChoose?: (choice: {componentId: string; base64DataUri: string; uri: string}) => void
  }
  EditVehicleDetailsScreen: AboutVehicle
  FuelStatusScreen: AboutVehicle
  GarageScreen: {vehicleId?: string}
  HowToFindYourVINScreen: Nothing
  ImageCropPickerScreen: {path: string; onCropped: (photo: CroppedPhoto) => void}
  MILScreen: AboutVehicle
  NeighborhoodViewScreen: {latitude: number; longitude: number; heading?: number}
  NewVehicleAvatarBuilderScreen: AboutVehicle & {onSuccessOrSkip?: () => void}
  NoVehicleMakeModelYearScreen: {vin: string}
  NoVehiclesScreen: Nothing
  ShareVehicleAddUserScreen: AboutVehicle
  ShareVehicleInviteScreen: AboutVehicle & {invitationId: string}
  ShareVehicleScreen: AboutVehicle
  ShareVehicleUserScreen: AboutVehicle & {userId: string}
  /** `onSuccess` runs once the emblem is saved. */
  VehicleAvatarBuilderScreen: AboutVehicle & {onSuccess?: () => void}
  VehicleScreen: AboutVehicle
  VehicleScreenTopBarTitle: {
    vehicleId?: string
    /** How far the page's header collapses. */
    headerDiff?: number
    /** How far it has, as a negative number. */
    translateY?: Pick<SharedValue<number>, 'get'>
  }

  // Care, renewals and insurance
  AddInsuranceCompanyScreen: Nothing
  AddInsuranceScreen: AboutVehicle
  AddRenewalScreen: AboutVehicle
  CareEventCompleteScreen: AboutCareEvent
  CareEventCreateScreen: AboutVehicle
  CareEventDismissScreen: AboutCareEvent
  CareEventEditScreen: AboutCareEvent
  CareEventScreen: AboutCareEvent
  CareScreen: AboutVehicle
  EditInsuranceScreen: AboutVehicle
  EditRenewalScreen: AboutVehicle & {renewalId: string}
  /** No text stands for no company. */
  InsuranceCompaniesScreen: {selectedCompany: string; onChoose: (company: string) => void}
  InsuranceReminderScreen: LeadToChoose
  RenewalReminderScreen: LeadToChoose

  // Weather
  WeatherAlertDetailsScreen: {weatherAlert: WeatherAlertRecord}
  /** The alerts at one place. */
  WeatherAlertIntersectionBottomCardSheetOverlay: {intersections: readonly WeatherAlertRecord[]}
  /** Whether the map is too far away to show any. */
  WeatherAlertsScreen: {unavailable?: boolean}
  WeatherAlertTimelineScreen: {weatherAlertId: string}
  WeatherSettingsScreen: AboutVehicle

  // Impacts
  /** Somebody new is to be told of this vehicle. */
  IncidentDetectionContactAddScreen: AboutVehicle
  IncidentDetectionContactEditScreen: {contactId: string}
  IncidentDetectionContactsScreen: AboutVehicle
  IncidentDetectionScreen: AboutVehicle & {
    eventId?: string
    /** Within the trip, as the link has it. */
    time?: string
  }
  IncidentDetectionSettingsScreen: AboutVehicle
  IncidentDetectionVehiclesScreen: {
    /** Absent for somebody new. */
    contactId?: string
    /** Of which vehicles the user wants him to be told, or not to be told, other than it is now. */
    choices: Readonly<Partial<Record<string, boolean>>>
    onChange: (choices: Readonly<Partial<Record<string, boolean>>>) => void
  }
  RequestHelpBottomCardSheetOverlay: AboutVehicle & {eventId: string}

  // The account, support and what surrounds them
  AccountDeletionInputConfirmationScreen: Nothing
  AccountScreen: Nothing
  AdvancedSupportScreen: Nothing
  BugReportingBottomCardSheetOverlay: Nothing
  DeleteAccountScreen: Nothing
  HelpCenterScreen: Nothing
  JotFormScreen: {formPath: 'feedback' | 'we-listen'}
  MakerOAuthRequestOverlay: Nothing
  MyQuorvelAccountScreen: Nothing
  PasswordScreen: Nothing
  ThemeScreen: Nothing
  UnitsScreen: Nothing
  WhatsNewOverlay: Nothing
  WhatsNewScreen: Nothing

  // What belongs to no area
  ActivityIndicator: Nothing
  FullScreenLoadingOverlay: Nothing
  HexColorInputScreen: {value?: string; onSubmit?: (text: string) => void}
  NetworkConditionsBarOverlay: Nothing
  RouteNotFoundScreen: Nothing
  SafeAreaInsetStoringOverlay: Nothing
  TabScreenTopBarTitle: {
    leftButtonComponent?: BarButton
    onLeftButtonPress?: () => void
    rightButtonComponent?: BarButton
    onRightButtonPress?: () => void
    /** Set while a trip is shown: the vehicle takes the place of the application's name. */
    shouldRenderVehicleTitle?: boolean
    vehicleId?: string
  }
}

export type ComponentName = keyof ComponentInputs

/** Whatever needs the vehicle's id, and nothing else. */
export type NameAboutVehicle = {
  [Name in ComponentName]: ComponentInputs[Name] extends AboutVehicle
    ? AboutVehicle extends ComponentInputs[Name]
      ? Name
      : never
    : never
}[ComponentName]

/** Components whose one instance goes by another name than they are registered under. */
interface OtherIds {
  VehiclesScreenTopBarTitle: 'TabScreenTopBarTitle'
}

/** The ids whose records can be written. */
export type KnownId = ComponentName | keyof OtherIds

export type InputsOf<Id extends KnownId> = Id extends keyof OtherIds
  ? ComponentInputs[OtherIds[Id]]
  : Id extends ComponentName
    ? ComponentInputs[Id]
    : never
