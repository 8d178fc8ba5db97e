import Constants from 'expo-constants'
import {Platform} from 'react-native'

import type {DevelopmentParameter} from './operatingSystem.types'

export const isIOS = () => Platform.OS === 'ios'
export const isAndroid = () => Platform.OS === 'android'

/** A phone has no page address to read parameters from. The build is asked for them, as with
 * `EXPO_PUBLIC_TOUR=1`. */
export const developmentParameter = (name: DevelopmentParameter): string | null =>
  Constants.expoConfig?.extra?.[name.toUpperCase()] ?? null
