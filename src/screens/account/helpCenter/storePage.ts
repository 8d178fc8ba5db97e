import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {isIOS} from '@/platform/device/operatingSystem'
import {PRODUCTION_APP_IDENTIFIER} from '@/state/runtimeConfig/tiers'

/** The store page on which the application is rated; empty if the build does not know it, and for test builds,
 * which are in no store. */
export function storePage(): string {
  const {APP_STORE_ID, APP_STORE_URL, PLAY_STORE_URL} = buildConfig
  if (!isIOS()) return `${PLAY_STORE_URL}/store/apps/details?id=${PRODUCTION_APP_IDENTIFIER}`
  return APP_STORE_ID && `${APP_STORE_URL}/app/id${APP_STORE_ID}?action=write-review`
}
