import {buildConfig} from './buildConfig'
import {mapsKey} from './mapsKey'

/** For the search for places and the views from the street. Google refuses them a key that is restricted to the
 * application, as one for maps should be. */
export const webServicesKey = buildConfig.GOOGLE_API_KEY_WEB_SERVICES || mapsKey
