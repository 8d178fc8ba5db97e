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
  AddressBottomCardSheetOverlay,
  AlertsBottomCardSheetOverlay,
  ApiNoticeBannerOverlay,
  BannerOverlay,
  BugReportingBottomCardSheetOverlay,
  FullScreenLoadingOverlay,
  MakerOAuthRequestOverlay,
  MapSettingsBottomSheetOverlay,
  NetworkConditionsBarOverlay,
  RequestHelpBottomCardSheetOverlay,
  SafeAreaInsetStoringOverlay,
  TripVehicleCoordinateAddressBottomCardSheetOverlay,
  UpdatableAddressBottomCardSheetOverlay,
  VehicleAddressBottomCardSheetOverlay,
  WeatherAlertIntersectionBottomCardSheetOverlay,
  WhatsNewOverlay,
} satisfies Registry
