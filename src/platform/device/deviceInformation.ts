import {
  applicationId,
  getAndroidId,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application'
import {DeviceType, deviceType} from 'expo-device'
import {I18nManager, Platform, Settings} from 'react-native'

import type {DeviceInformation} from './deviceInformation.types'
import {isIOS} from './operatingSystem'
import {regionOf} from './regionOf'

let uniqueId = isIOS() ? '' : getAndroidId()

// iOS returns this asynchronously, long before a user can do anything that needs it.
if (isIOS()) {
  void getIosIdForVendorAsync().then(id => {
    uniqueId = id ?? ''
  })
}

export const deviceInformation: DeviceInformation = {
  version: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  applicationIdentifier: applicationId ?? '',
  get uniqueId() {
    return uniqueId
  },
  systemName: isIOS() ? 'ios' : 'android',
  systemVersion: Platform.Version,
  isTablet: deviceType === DeviceType.TABLET,
  region: regionOf(
    isIOS() ? Settings.get('AppleLocale') : I18nManager.getConstants().localeIdentifier,
  ),
}
