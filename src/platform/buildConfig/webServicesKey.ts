import {buildConfig} from './buildConfig'
import {mapsKey} from './mapsKey'

/** For the place search and street views. Google refuses them a key that is restricted to one application, as a
 * map key should be. */
export const webServicesKey = buildConfig.GOOGLE_API_KEY_WEB_SERVICES || mapsKey
