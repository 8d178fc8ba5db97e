import {Settings} from 'react-native'

import {isIOS} from '../device/operatingSystem'
import {readAndroidPreference} from './androidPreferences'

/** The store in which the previous generation of the application kept its values on Android. On iOS it
 * used the one that every application has. */
const ANDROID_STORE = 'NativeStorage'

/** A text that the previous generation of the application left on this phone. */
export async function readFormerPreference(key: string): Promise<string | null> {
  return isIOS() ? (Settings.get(key) ?? null) : readAndroidPreference(ANDROID_STORE, key)
}
