import {launchImageLibraryAsync, requestMediaLibraryPermissionsAsync} from 'expo-image-picker'

import type {PhotoLibrary} from './photoLibrary.types'

export const photoLibrary: PhotoLibrary = {
  requestPermission: async () => (await requestMediaLibraryPermissionsAsync()).status,
  async pick() {
    const {assets} = await launchImageLibraryAsync({mediaTypes: 'images', quality: 1})
    return assets?.[0]?.uri ?? null
  },
  takeMissed: async () => null,
}
