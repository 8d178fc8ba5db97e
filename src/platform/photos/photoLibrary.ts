import {launchImageLibraryAsync, requestMediaLibraryPermissionsAsync} from 'expo-image-picker'

import type {PermissionStatus} from '../permissions/permissions.types'

export const requestPhotoPermission = async (): Promise<PermissionStatus> =>
  (await requestMediaLibraryPermissionsAsync()).status

/** Lets the user pick a photo at its full quality; answers with its local address, or null when the user
 * picked none. */
export async function pickPhoto(): Promise<string | null> {
  const {assets} = await launchImageLibraryAsync({mediaTypes: 'images', quality: 1})
  return assets?.[0]?.uri ?? null
}
