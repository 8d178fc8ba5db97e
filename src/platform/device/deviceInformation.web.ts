import {buildConfig} from '../buildConfig/buildConfig'
import type {DeviceInformation} from './deviceInformation.types'
import {developmentParameter, isIOS} from './operatingSystem'
import {regionOf} from './regionOf'

const UNIQUE_ID_KEY = 'deviceId'

/** 32 hexadecimal digits. `crypto.randomUUID` is missing on pages without HTTPS. */
const createId = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(16)), byte =>
    byte.toString(16).padStart(2, '0'),
  ).join('')

function readUniqueId() {
  const kept = localStorage.getItem(UNIQUE_ID_KEY)
  if (kept) return kept
  const id = createId()
  localStorage.setItem(UNIQUE_ID_KEY, id)
  return id
}

export const deviceInformation: DeviceInformation = {
  version: buildConfig.APP_VERSION,
  buildNumber: buildConfig.BUILD_NUMBER,
  applicationIdentifier: buildConfig.APP_IDENTIFIER,
  uniqueId: readUniqueId(),
  systemName: isIOS() ? 'ios' : 'android',
  systemVersion: isIOS() ? '18.0' : 35,
  isTablet: developmentParameter('tablet') === '1',
  region: regionOf(navigator.language),
}
