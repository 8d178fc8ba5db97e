import {isIOS} from '../device/operatingSystem'
import {buildConfig} from './buildConfig'

/** For the services around the phones' maps. Each system has a key of its own. */
export const mapsKey = isIOS() ? buildConfig.GOOGLE_API_KEY_IOS : buildConfig.GOOGLE_API_KEY_ANDROID
