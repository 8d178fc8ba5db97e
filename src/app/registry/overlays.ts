import {BugReportingBottomCardSheetOverlay} from '@/screens/account/feedback/BugReportingBottomCardSheetOverlay'
import {MakerOAuthRequestOverlay} from '@/screens/account/integrations/MakerOAuthRequestOverlay'
import {RequestHelpBottomCardSheetOverlay} from '@/screens/impacts/impact/RequestHelpBottomCardSheetOverlay'
import {
  AddressBottomCardSheetOverlay,
  TripVehicleCoordinateAddressBottomCardSheetOverlay,
  UpdatableAddressBottomCardSheetOverlay,
  VehicleAddressBottomCardSheetOverlay,
} from '@/screens/liveMap/addressCards/addressOverlays'
import {MapSettingsBottomSheetOverlay} from '@/screens/liveMap/mapSettings/MapSettingsBottomSheetOverlay'
import {AlertsBottomCardSheetOverlay} from '@/screens/notifications/AlertsBottomCardSheetOverlay'
import {ApiNoticeBannerOverlay} from '@/screens/notifications/ApiNoticeBannerOverlay'
import {BannerOverlay} from '@/screens/notifications/BannerOverlay'
import {FullScreenLoadingOverlay} from '@/screens/shell/FullScreenLoadingOverlay'
import {NetworkConditionsBarOverlay} from '@/screens/shell/NetworkConditionsBarOverlay'
import {SafeAreaInsetStoringOverlay} from '@/screens/shell/SafeAreaInsetStoringOverlay'
import {WhatsNewOverlay} from '@/screens/weather/announcement/WhatsNewOverlay'
import {WeatherAlertIntersectionBottomCardSheetOverlay} from '@/screens/weather/WeatherAlertIntersectionBottomCardSheetOverlay'

import type {Registry} from './registerNavigationComponents'

/** Every overlay by the name under which it is shown. */
export const OverlayRegistry = {
  AddressBottomCardSheetOverlay: () => AddressBottomCardSheetOverlay,
  AlertsBottomCardSheetOverlay: () => AlertsBottomCardSheetOverlay,
  ApiNoticeBannerOverlay: () => ApiNoticeBannerOverlay,
  BannerOverlay: () => BannerOverlay,
  BugReportingBottomCardSheetOverlay: () => BugReportingBottomCardSheetOverlay,
  FullScreenLoadingOverlay: () => FullScreenLoadingOverlay,
  MakerOAuthRequestOverlay: () => MakerOAuthRequestOverlay,
  MapSettingsBottomSheetOverlay: () => MapSettingsBottomSheetOverlay,
  NetworkConditionsBarOverlay: () => NetworkConditionsBarOverlay,
  RequestHelpBottomCardSheetOverlay: () => RequestHelpBottomCardSheetOverlay,
  SafeAreaInsetStoringOverlay: () => SafeAreaInsetStoringOverlay,
  TripVehicleCoordinateAddressBottomCardSheetOverlay: () =>
    TripVehicleCoordinateAddressBottomCardSheetOverlay,
  UpdatableAddressBottomCardSheetOverlay: () => UpdatableAddressBottomCardSheetOverlay,
  VehicleAddressBottomCardSheetOverlay: () => VehicleAddressBottomCardSheetOverlay,
  WeatherAlertIntersectionBottomCardSheetOverlay: () =>
    WeatherAlertIntersectionBottomCardSheetOverlay,
  WhatsNewOverlay: () => WhatsNewOverlay,
} satisfies Registry
