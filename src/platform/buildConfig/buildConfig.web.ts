import type {BuildConfig} from './buildConfig.types'
import {configuredValues} from './configuredValues'

const configured = configuredValues()
const ownOrigin = window.location.origin

/** A browser build without addresses of its own talks to the server that it came from. */
export const buildConfig: BuildConfig = {
  ...configured,
  API_URL: configured.API_URL || ownOrigin,
  MY_QUORVEL_URL: configured.MY_QUORVEL_URL || ownOrigin,
  QUORVEL_WEB_URL: configured.QUORVEL_WEB_URL || ownOrigin,
  SORRY_APP_URL: configured.SORRY_APP_URL || `${ownOrigin}/notices`,
}
