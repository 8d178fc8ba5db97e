import {isIOS} from '../device/operatingSystem'
import {buildConfig} from './buildConfig'

/** Each system has one of its own. */
export const mapsKey = isIOS() ? buildConfig.GOOGLE_API_KEY_IOS : buildConfig.GOOGLE_API_KEY_ANDROID
