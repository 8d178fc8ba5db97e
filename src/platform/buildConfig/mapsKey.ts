import {isIOS} from '../device/operatingSystem'
import {buildConfig} from './buildConfig'

/** Each operating system has a map key of its own. */
export const mapsKey = isIOS() ? buildConfig.GOOGLE_API_KEY_IOS : buildConfig.GOOGLE_API_KEY_ANDROID
