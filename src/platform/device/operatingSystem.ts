import {Platform} from 'react-native'

import type {DevelopmentParameter} from './operatingSystem.types'

export const isIOS = () => Platform.OS === 'ios'
export const isAndroid = () => Platform.OS === 'android'

/** A phone has no page address to read parameters from. */
export const developmentParameter = (_name: DevelopmentParameter): string | null => null
