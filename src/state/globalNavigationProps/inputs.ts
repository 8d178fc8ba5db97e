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

/** The vehicle and trip that the map and its sheets show. Only `selectOnMap` writes those of the map. */
export interface Selection {
  vehicleId?: string
  tripId?: string | null
  /** The user has closed the trip: no trip is selected automatically. */
  isUnselectedTripMode?: boolean | null
}

interface TripsSelection extends Selection {
  /** A time within the trip, given by a link. */
  time?: string
}

interface TaggedTrip extends AboutVehicle {
  tripId: string
  /** When the trip began. */
  time?: string
}

interface Presented {
  /** Called once the sheet is open. */
  onPresented?: (() => void) | null
}

/** For screens on which the user enters the device of a vehicle. */
export interface DeviceEntry extends AboutVehicle {
  onSuccess?: () => void
  onPaymentRequired?: (imei: string) => void
}

type BarButton = ComponentType<{onPress: () => void}>

/** The inputs of each screen, overlay, sheet and top-bar component, by registered name. Whatever opens a
 * component has to provide them, and the component can read nothing else. */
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
    /** Where the directions to the vehicle begin. */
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
    /** These three come from an invitation. */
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
    /** Starts selecting several notifications, beginning with this one. */
    onSelect: () => void
  }
  ApiNoticeBannerOverlay: {notice: ApiNotice}
  BannerOverlay: {messageId: string}

  // Notification rules, geo-zones and curfews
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
  /** The photo is a data address. */
  CameraScreen: AboutVehicle & {onImageChoose?: (photo: string) => void}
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
    /** By how much the header collapses. */
    headerDiff?: number
    /** By how much it has collapsed, as a negative number. */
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
  /** An empty text means no company. */
  InsuranceCompaniesScreen: {selectedCompany: string; onChoose: (company: string) => void}
  InsuranceReminderScreen: LeadToChoose
  RenewalReminderScreen: LeadToChoose

  // Weather
  WeatherAlertDetailsScreen: {weatherAlert: WeatherAlertRecord}
  /** The alerts at one place. */
  WeatherAlertIntersectionBottomCardSheetOverlay: {intersections: readonly WeatherAlertRecord[]}
  /** Whether the map is zoomed out too far to show weather alerts. */
  WeatherAlertsScreen: {unavailable?: boolean}
  WeatherAlertTimelineScreen: {weatherAlertId: string}
  WeatherSettingsScreen: AboutVehicle

  // Impacts
  /** For a new recipient, who is to be informed about this vehicle. */
  IncidentDetectionContactAddScreen: AboutVehicle
  IncidentDetectionContactEditScreen: {contactId: string}
  IncidentDetectionContactsScreen: AboutVehicle
  IncidentDetectionScreen: AboutVehicle & {
    eventId?: string
    /** A time within the trip, given by the link. */
    time?: string
  }
  IncidentDetectionSettingsScreen: AboutVehicle
  IncidentDetectionVehiclesScreen: {
    /** Absent for a new recipient. */
    contactId?: string
    /** The vehicles that the user has switched on or off for this recipient, where that differs from what is
     * saved. */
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

  // Components that belong to no area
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
    /** True while a trip is shown: the vehicle's name replaces the application's. */
    shouldRenderVehicleTitle?: boolean
    vehicleId?: string
  }
}

export type ComponentName = keyof ComponentInputs

/** Components whose only input is the vehicle's id. */
export type NameAboutVehicle = {
  [Name in ComponentName]: ComponentInputs[Name] extends AboutVehicle
    ? AboutVehicle extends ComponentInputs[Name]
      ? Name
      : never
    : never
}[ComponentName]

/** Components whose id differs from their registered name. */
interface OtherIds {
  VehiclesScreenTopBarTitle: 'TabScreenTopBarTitle'
}

/** The ids under which inputs can be stored. */
export type KnownId = ComponentName | keyof OtherIds

export type InputsOf<Id extends KnownId> = Id extends keyof OtherIds
  ? ComponentInputs[OtherIds[Id]]
  : Id extends ComponentName
    ? ComponentInputs[Id]
    : never
