import {launchImageLibraryAsync, requestMediaLibraryPermissionsAsync} from 'expo-image-picker'
import {openPicker} from 'react-native-image-crop-picker'

import {now} from '../clock/clock'
import {isIOS} from '../device/operatingSystem'
import {nullIfItFails} from '../logger/nullIfItFails'
import {readAndroidPreference} from '../storage/androidPreferences'
import {storage} from '../storage/storage'
import {nullIfCancelled} from './nullIfCancelled'
import type {PhotoLibrary} from './photoLibrary.types'

/** While the library is open, the time at which that was and the subject. */
const KEY = 'photoPicking'

const splitTime = (text: string | null) => {
  const [, time = '0', rest = ''] = /^(\d+) (.*)$/s.exec(text ?? '') ?? []
  return {time: Number(time), rest}
}

async function pickOnIOS() {
  const {assets} = await launchImageLibraryAsync({mediaTypes: 'images', quality: 1})
  return assets?.[0]?.uri ?? null
}

/** The other library would lose the photo, and open no more, once Android has given the application another window
 * meanwhile. */
async function pickOnAndroid(subject: string) {
  void nullIfItFails(() => storage.write(KEY, `${now()} ${subject}`))
  const photo = await nullIfCancelled(() => openPicker({mediaType: 'photo'})).finally(
    () => void nullIfItFails(() => storage.remove(KEY)),
  )
  return photo?.path ?? null
}

export const photoLibrary: PhotoLibrary = {
  requestPermission: async () => (await requestMediaLibraryPermissionsAsync()).status,
  pick: subject => (isIOS() ? pickOnIOS() : pickOnAndroid(subject)),
  async takeMissed() {
    if (isIOS()) return null
    const picking = await storage.read(KEY)
    if (picking === null) return null
    await storage.remove(KEY)
    const opened = splitTime(picking)
    // Written by the activity, see native/withPickedPhoto.
    const picked = splitTime(await readAndroidPreference('PickedPhoto', 'photo'))
    return picked.time > opened.time ? {path: picked.rest, subject: opened.rest} : null
  },
}
