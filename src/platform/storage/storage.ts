import AsyncStorage from '@react-native-async-storage/async-storage'

import {isAndroid} from '../device/operatingSystem'
import type {Storage} from './storage.types'

/** In bytes. Android would store a larger entry, and then fail to read it. */
const LARGEST_ENTRY = 2_000_000

const isReadable = (text: string) =>
  !isAndroid() || new TextEncoder().encode(text).length <= LARGEST_ENTRY

export const storage: Storage = {
  read: key => AsyncStorage.getItem(key),
  write: (key, text) =>
    isReadable(text) ? AsyncStorage.setItem(key, text) : AsyncStorage.removeItem(key),
  remove: key => AsyncStorage.removeItem(key),
  onWrittenElsewhere() {},
}
