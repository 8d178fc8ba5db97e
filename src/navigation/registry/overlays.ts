import {
  AddressBottomCardSheetOverlay,
  TripVehicleCoordinateAddressBottomCardSheetOverlay,
  UpdatableAddressBottomCardSheetOverlay,
  VehicleAddressBottomCardSheetOverlay,
} from '../overlays/addressCards/addressOverlays'
import {FullScreenLoadingOverlay} from '../overlays/FullScreenLoadingOverlay'
import {NetworkConditionsBarOverlay} from '../overlays/NetworkConditionsBarOverlay'
import {SafeAreaInsetStoringOverlay} from '../overlays/SafeAreaInsetStoringOverlay'
import {placeholderOverlay} from './placeholder'

/** Every overlay by the name under which it is shown. */
export const OverlayRegistry = {
  AddressBottomCardSheetOverlay,
  AlertsBottomCardSheetOverlay: placeholderOverlay('AlertsBottomCardSheetOverlay'),
  ApiNoticeBannerOverlay: placeholderOverlay('ApiNoticeBannerOverlay'),
  BannerOverlay: placeholderOverlay('BannerOverlay'),
  BugReportingBottomCardSheetOverlay: placeholderOverlay('BugReportingBottomCardSheetOverlay'),
  FullScreenLoadingOverlay,
  MakerOAuthRequestOverlay: placeholderOverlay('MakerOAuthRequestOverlay'),
  MapSettingsBottomSheetOverlay: placeholderOverlay('MapSettingsBottomSheetOverlay'),
  NetworkConditionsBarOverlay,
  SafeAreaInsetStoringOverlay,
  TripVehicleCoordinateAddressBottomCardSheetOverlay,
  UpdatableAddressBottomCardSheetOverlay,
  VehicleAddressBottomCardSheetOverlay,
  WeatherAlertIntersectionBottomCardSheetOverlay: placeholderOverlay(
    'WeatherAlertIntersectionBottomCardSheetOverlay',
  ),
  WhatsNewOverlay: placeholderOverlay('WhatsNewOverlay'),
}
