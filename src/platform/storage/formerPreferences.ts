import {requireNativeModule} from 'expo'
import {Settings} from 'react-native'

import {isIOS} from '../device/operatingSystem'

/** The store in which the previous generation of the application kept its values on Android. On iOS it
 * used the one that every application has. */
const ANDROID_STORE = 'NativeStorage'

interface StoredPreferences {
  read(store: string, key: string): Promise<string | null>
}

/** A text that the previous generation of the application left on this phone. */
export async function readFormerPreference(key: string): Promise<string | null> {
  if (isIOS()) return Settings.get(key) ?? null
  return requireNativeModule<StoredPreferences>('StoredPreferences').read(ANDROID_STORE, key)
}
