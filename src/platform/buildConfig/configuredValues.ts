import Constants from 'expo-constants'

import type {BuildConfig} from './buildConfig.types'
import {serviceKeys, vendorKeys} from './keys'

/** Values that are the same for most builds. */
const defaults: Readonly<Record<string, string>> = {
  APP_STORE_URL: 'https://apps.apple.com',
  PLAY_STORE_URL: 'https://play.google.com',
}

/** The values that the build was made with. */
export function configuredValues(): BuildConfig {
  const extra: Record<string, unknown> = Constants.expoConfig?.extra ?? {}
  const value = (key: string) => {
    const given = extra[key] || defaults[key]
    return typeof given === 'string' ? given : ''
  }
  return Object.fromEntries(
    [...serviceKeys, ...vendorKeys].map(key => [key, value(key)]),
  ) as BuildConfig
}
