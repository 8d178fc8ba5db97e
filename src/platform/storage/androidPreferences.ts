import {requireNativeModule} from 'expo'

interface StoredPreferences {
  read(store: string, key: string): Promise<string | null>
}

/** A text that native code has left in one of Android's named stores. */
export const readAndroidPreference = (store: string, key: string) =>
  requireNativeModule<StoredPreferences>('StoredPreferences').read(store, key)
