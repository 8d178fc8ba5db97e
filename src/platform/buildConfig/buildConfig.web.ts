import type {BuildConfig} from './buildConfig.types'
import {configuredValues} from './configuredValues'

const configured = configuredValues()
const ownOrigin = window.location.origin
const serviceUrl = configured.API_URL || ownOrigin

/** A browser build without addresses of its own talks to the server that it came from. */
export const buildConfig: BuildConfig = {
  ...configured,
  API_URL: serviceUrl,
  MY_QUORVEL_URL: configured.MY_QUORVEL_URL || ownOrigin,
  QUORVEL_WEB_URL: configured.QUORVEL_WEB_URL || ownOrigin,
  SORRY_APP_URL: configured.SORRY_APP_URL || `${ownOrigin}/notices`,
  BASE_MAP_URL: configured.BASE_MAP_URL || `${serviceUrl}/base-map`,
  PLACE_SEARCH_URL: configured.PLACE_SEARCH_URL || `${serviceUrl}/place`,
  // Set so that what phones offer only with these values appears here too.
  ROADSIDE_ASSISTANCE_TEL: configured.ROADSIDE_ASSISTANCE_TEL || '+13125550100',
  APP_STORE_ID: configured.APP_STORE_ID || '0',
}
